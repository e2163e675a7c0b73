import { delay } from "es-toolkit/promise/delay";
import { DateFormats } from "#/core/model/DateFormats";
import type { UserEntity } from "#/features/account/model/UserEntity";
import type { TolProduct } from "#/features/catalogue/model/TolProduct";
import { logEvent, setCollectionEnabled, setUserProperties } from "#/platform/analytics";
import { checkTrackingPermission, requestTrackingPermission } from "#/platform/trackingPermission";
import { dayjs } from "../model/dayjs";
import type { Id } from "../model/Id";
import { AppStore } from "../state/AppStore";

type ProductOrLine = TolProduct | { product: TolProduct };

/** A banner, which analytics call a promotion. */
type Promotion = { id?: string; promotion?: string };

/** Lower end of each age band, the oldest first. */
const AGE_BANDS = [
  [65, "+65"],
  [55, "55-64"],
  [45, "45-54"],
  [35, "35-44"],
  [25, "25-34"],
] as const;
const YOUNGEST = "18-24";

const PERMISSION_PAUSE_MS = 300;

const text = (value?: Id) => String(value ?? "");

function itemOf(line: ProductOrLine) {
  const { id, productData, categories } = "product" in line ? line.product : line;
  return {
    item_id: text(id),
    item_brand: text(productData?.brand?.id),
    item_name: productData?.name ?? "",
    item_category: text(categories?.[0]?.id),
    item_category2: text(categories?.[1]?.id),
    item_category3: text(categories?.[2]?.id),
    item_category4: text(categories?.[3]?.id),
    item_category5: text(categories?.[4]?.id),
    item_list_name: productData?.visualizationList,
    item_location_id: productData?.positionList?.toString(),
  };
}

const pricedItemOf = (product: TolProduct) => ({
  ...itemOf(product),
  price: product.priceData?.prices?.[0]?.value?.centAmount,
});

const promotionFields = ({ id, promotion }: Promotion) => ({
  promotion_id: id ?? "",
  promotion_name: promotion ?? "",
});

function ageBandOf(birthDate: string) {
  const age = dayjs().diff(dayjs(birthDate, DateFormats.YYYYMMDD, true), "year");
  return AGE_BANDS.find(([from]) => age >= from)?.[1] ?? YOUNGEST;
}

/** Reports how members shop. Nobody waits for a report or hears of its failure. */
export const AnalyticsUtils = {
  logViewItemList(products: ProductOrLine[], listName?: string, listId?: Id) {
    logEvent("view_item_list", {
      item_list_name: listName,
      item_list_id: listId?.toString(),
      items: products.map(itemOf),
    });
  },

  logSelectItem(products: ProductOrLine[], listName?: string, listId?: Id) {
    logEvent("select_item", {
      content_type: "product",
      item_list_name: listName ?? "",
      item_list_id: text(listId),
      items: products.map(itemOf),
    });
  },

  logViewItem(product?: TolProduct) {
    if (product) logEvent("view_item", { items: [pricedItemOf(product)] });
  },

  logAddToCart(product: TolProduct, quantity: number) {
    logEvent("add_to_cart", { items: [{ ...pricedItemOf(product), quantity }] });
  },

  logRemoveFromCart(product: TolProduct, quantity: number) {
    logEvent("remove_from_cart", { items: [{ ...pricedItemOf(product), quantity }] });
  },

  logBeginCheckout(value: number | undefined, products: TolProduct[]) {
    logEvent("begin_checkout", { value, currency: "EUR", items: products.map(itemOf) });
  },

  /** Reports the cart and the delivery address that the state holds. */
  logAddShippingInfo() {
    const { ShoppingCarReducer, TolUserDataReducer } = AppStore.getState();
    const cart = ShoppingCarReducer.selectedProducts;
    logEvent("add_shipping_info", {
      shipping_tier: TolUserDataReducer.selectedAddress?.zipCode ?? "",
      currency: "EUR",
      value: cart?.summary?.totals?.totalOrderAmount,
      items: cart?.productsData?.products?.map(itemOf) ?? [],
    });
  },

  logAddPaymentInfo(order: { value?: number; paymentType: string; products: ProductOrLine[] }) {
    logEvent("add_payment_info", {
      payment_type: order.paymentType,
      currency: "EUR",
      value: order.value,
      items: order.products.map(itemOf),
    });
  },

  logPurchase(order: { value?: number; products: ProductOrLine[]; orderId: Id; deliveryCosts?: number }) {
    logEvent("purchase", {
      currency: "EUR",
      value: order.value,
      shipping: order.deliveryCosts,
      transaction_id: text(order.orderId),
      items: order.products.map(itemOf),
    });
  },

  logViewPromotion(promotion?: Promotion) {
    if (promotion) logEvent("view_promotion", promotionFields(promotion));
  },

  logSelectPromotion(promotion: Promotion | undefined, products: TolProduct[]) {
    if (!promotion) return;
    logEvent("select_promotion", {
      ...promotionFields(promotion),
      creative_name: "",
      creative_slot: "",
      location_id: "",
      items: products.map((product) => ({
        ...pricedItemOf(product),
        item_brand: product.productData?.brand?.id ?? "",
        item_name: product.productData?.name,
      })),
    });
  },

  setCustomUserProperties({ datosPersonales }: UserEntity) {
    setUserProperties({
      gender: datosPersonales.sexo ?? null,
      town: datosPersonales.direccion.poblacion ?? "",
      age: ageBandOf(datosPersonales.fechaNacimiento),
    });
  },

  /**
   * Asks the owner of an iPhone whether the app may track them, until they decide, and collects analytics unless they
   * refuse. `firebase.json` keeps the collection off until then. Firebase remembers it as on, so each start sets it
   * again: the owner may have refused in the phone's settings since.
   */
  async checkIosPermission(): Promise<void> {
    let permission = await checkTrackingPermission();
    while (permission === "not-determined") {
      permission = await requestTrackingPermission();
      if (permission === "not-determined") await delay(PERMISSION_PAUSE_MS);
    }
    setCollectionEnabled(permission !== "denied");
  },
};
