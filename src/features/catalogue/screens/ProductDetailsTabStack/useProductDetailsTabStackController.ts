import { useEffect, useRef, useState } from "react";
import { EmpathyQueryAnalytics } from "#/core/analytics/EmpathyQueryAnalytics";
import type { Id } from "#/core/model/Id";
import type { CouponEntity } from "#/features/offers/model/CouponEntity";
import type { SwipePagerHandle } from "#/ui/widgets/SwipePager";
import type { ProductOrigin } from "../../model/ProductOrigin";
import type { ProductPageUpdate } from "../../model/ProductPageUpdate";
import type { TolProduct } from "../../model/TolProduct";
import type { VisualizationListType } from "../../model/VisualizationListType";
import type { ProductDetailScreenProps } from "./useProductDetailsController";

export type ProductDetailsTabStackParams = {
  origin?: ProductOrigin;
  /** The product that was pressed. Without a list it is the only page. */
  product?: TolProduct;
  productId?: Id;
  /** A page for each entry: products, their ids, or offers. */
  productsArray?: TolProduct[] | number[] | CouponEntity[];
  /** The page shown first. */
  index?: number;
  hasMore?: boolean;
  /** Gives the whole list grown by its next page. */
  updateFunc?: (held: TolProduct[]) => Promise<ProductPageUpdate>;
  /** `productsArray` holds offers. */
  isOffer?: boolean;
  /** The offer that was pressed. */
  offer?: CouponEntity;
  visualizationListType?: VisualizationListType;
};

type Entry = TolProduct | number | CouponEntity;

export function useProductDetailsTabStackController(params: ProductDetailsTabStackParams) {
  const { product, offer, isOffer, visualizationListType, updateFunc } = params;
  // The index is -1 if the product has left its list meanwhile.
  const [index, setIndex] = useState(Math.max(0, params.index ?? 0));
  const shown = useRef(index);
  const [{ entries, hasMore }, setList] = useState<{ entries: Entry[]; hasMore: boolean }>({
    entries: params.productsArray ?? [],
    hasMore: params.hasMore ?? false,
  });
  /** The products that pages have loaded themselves, by the page's index. */
  const [loaded, setLoaded] = useState<Record<number, TolProduct | undefined>>({});
  const isUpdating = useRef(false);
  const pager = useRef<SwipePagerHandle>(null);

  // Forgets the opened product on closing: adding it to the cart later counts as opening it again.
  useEffect(() => EmpathyQueryAnalytics.deleteClickData, []);

  /** Puts the next products where the spinner is. */
  async function loadNext() {
    if (!updateFunc || isUpdating.current) return;
    isUpdating.current = true;
    const { length } = entries;
    const update = await updateFunc(entries as TolProduct[]).catch(() => undefined);
    isUpdating.current = false;
    const hasGrown = !!update && update.results.length > length;
    if (update) setList({ entries: hasGrown ? update.results : entries, hasMore: hasGrown && update.hasMore });
    if (!hasGrown && shown.current >= length) pager.current?.goTo(length - 1);
  }

  function show(page: number) {
    shown.current = page;
    setIndex(page);
    if (page === entries.length && entries.length > 0) loadNext();
  }

  /** What a page shows; nothing for the spinner behind the last product. */
  function pageAt(position: number): ProductDetailScreenProps | undefined {
    if (entries.length === 0) return { product, productId: params.productId };
    const entry = entries[position];
    if (entry === undefined) return undefined;
    const placement = visualizationListType && { type: visualizationListType, position };
    const common = { origin: params.origin, visualizationListType: placement };
    if (isOffer) {
      const shown = entry as CouponEntity;
      return { ...common, offer: shown, product: offer && shown.id === offer.id ? product : undefined };
    }
    if (typeof entry !== "number") return { ...common, product: entry as TolProduct };
    return entry === product?.id ? { ...common, product } : { ...common, productId: entry };
  }

  const entry = entries[index];
  return {
    pager,
    index,
    pageCount: Math.max(1, entries.length + (hasMore ? 1 : 0)),
    /** A page alone has nothing beside it to go to. */
    isAlone: entries.length < 2,
    show,
    pageAt,
    /** For the toolbar. */
    offer: isOffer ? (entry as CouponEntity | undefined) : undefined,
    tolProduct: pageAt(index)?.product ?? loaded[index] ?? pageAt(index)?.productId,
    keepLoaded(position: number, found?: TolProduct) {
      if (found && found !== pageAt(position)?.product) setLoaded((held) => ({ ...held, [position]: found }));
    },
  };
}
