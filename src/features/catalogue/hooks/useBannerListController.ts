import { SIDE_SERVICE_MS, within } from "#/core/model/within";
import type { BannerEntity } from "#/features/banners/model/BannerContentEntity";
import { useLoad } from "#/ui/layout/useLoad";
import type { ProductListFilters } from "../model/ProductListFilters";
import type { TolProduct } from "../model/TolProduct";
import { asUserGetProductListBanner } from "../use-cases/asUserGetProductListBanner";

/** A cell of a product grid: a product, or a banner between the products. */
export type ProductListBannerItem = { key: string } & (
  | { productItem: TolProduct; bannerItem?: undefined }
  | { productItem?: undefined; bannerItem: { banner: BannerEntity } }
);

/** Puts each banner before the product of its place. A list can hold a product twice. */
export function mergeBanners(products: TolProduct[], banners: BannerEntity[], idOf: (product: TolProduct) => string) {
  const cells: ProductListBannerItem[] = [];
  const times = new Map<string, number>();
  let next = 0;
  products.forEach((productItem, position) => {
    const banner = banners[next];
    if (banner?.startPosition === position) {
      cells.push({ key: `banner ${next}`, bannerItem: { banner } });
      next += 1;
    }
    const id = idOf(productItem);
    const time = times.get(id) ?? 0;
    times.set(id, time + 1);
    cells.push({ key: time ? `${id} ${time}` : id, productItem });
  });
  return cells;
}

const byId = ({ id }: TolProduct) => String(id);

type Options = {
  productList: TolProduct[];
  /** What the list shows, which its banners belong to. */
  filterCodes?: ProductListFilters;
  keyExtractor?: (product: TolProduct) => string;
};

export function useBannerListController({ productList, filterCodes, keyExtractor = byId }: Options) {
  // Chosen filter values change nothing in the banners.
  const place = JSON.stringify([filterCodes?.category, filterCodes?.group, filterCodes?.landingCode]);
  // Banners that come later than this are left out: they would push the products away from under the finger.
  const load = () => within(SIDE_SERVICE_MS, asUserGetProductListBanner(filterCodes));
  const { answer: banners = [] } = useLoad(load, place);

  return { productListBanner: mergeBanners(productList, banners, keyExtractor) };
}
