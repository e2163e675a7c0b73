import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { TargetOneManthan } from "#/core/analytics/TargetOneManthan";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { holdStoreUser } from "#/core/requests/holdStoreUser";
import { TaskTolGetCatalogOrderTypes, TaskTolGetUser } from "#/core/requests/storeUserCalls";
import { AppStore } from "#/core/state/AppStore";
import { isUserLoginInTol } from "#/core/state/heldMember";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { TolUserTokenSliceActions } from "#/core/state/TolUserTokenReducer";
import { AppImages } from "#/ui/theme/AppImages";
import { TaskTolGetProductByEAN } from "../api/productCalls";
import { EProductAttributeCode } from "../model/EProductAttributeCode";
import { EProductType } from "../model/EProductType";
import { getProductPrice, getProductUnitPrice } from "../model/productPrices";
import { haveProductNotes, type TolProduct } from "../model/TolProduct";
import { getExtractedTastingDataForProduct, getValueFromAttribute } from "../model/tastingAttributes";
import { getDiscountAndImageFieldsForCards } from "./getDiscountAndImageFieldsForCards";

export type PictureSize = "LARGE" | "SHORT" | "SMALL";

const { TolToken, TolMasterDataAndUser } = OriginalStorageModel;

const TASTING_IMAGES: Record<string, number> = {
  [EProductAttributeCode.BREEDING]: AppImages.IC_BARREL,
  [EProductAttributeCode.REGION]: AppImages.IC_WORLD_MARKER,
  [EProductAttributeCode.PAIRING]: AppImages.IC_CUTLERY,
  [EProductAttributeCode.SMELL]: AppImages.IC_CHECK_CUP,
  [EProductAttributeCode.TYPE]: AppImages.IC_CUP,
  [EProductAttributeCode.WINE_GRAPE]: AppImages.IC_GRAPES,
  [EProductAttributeCode.WINE_VISUAL]: AppImages.IC_EYE,
  [EProductAttributeCode.TASTE]: AppImages.IC_LIPS,
};

/** Answers the app's questions about the online store's products and user. */
const tolUtils = {
  /** The delivery zone of anybody without an address. */
  DEFAULT_ZONE_CODE: "323",

  getProductPrice,
  getProductUnitPrice,
  getValueFromAttribute,
  getExtractedTastingDataForProduct,
  getDiscountAndImageFieldsForCards,

  /** How much of a product is in the cart. */
  getProductQuantity: (id: number) => AppStore.getState().ShoppingCarReducer.selectedProductsInfo[id]?.quantity ?? 0,

  haveProductNotes,

  getImageForTastingType: (code: string): number | undefined => TASTING_IMAGES[code],

  getProductTypeImage: (product?: TolProduct) =>
    product?.productType === EProductType.PESO ? AppImages.IC_WEIGHT : undefined,

  /** The address of the same picture in another size. */
  getImageUrlResized(
    url = "",
    size: PictureSize = "SHORT",
    images = AppStore.getState().TolMasterDataReducer.plindoMasterdata.app?.api?.images,
  ) {
    const wanted = images?.[`${size}_IMAGE`];
    return images?.SHORT_IMAGE && wanted ? url.replace(images.SHORT_IMAGE, () => wanted) : url;
  },

  /** Finds the product of a barcode. Rejects when there is none, or more than one. */
  async getTolProductByEAN(ean: number): Promise<TolProduct> {
    AnalyticsEvents.BUSQUEDA.BUSQUEDA_CODIGO_BARRAS.eventTrack();
    TargetOneManthan.postEvent("BUSQUEDA_CODIGO_BARRAS");
    const { products, totalCount } = await new TaskTolGetProductByEAN().makeCallWithTokenControl({ ean });
    return totalCount === 1 && products?.length === 1 ? products[0] : Promise.reject();
  },

  isUserLoginInTol,

  getUserTOLDeliveryAddresses: () => AppStore.getState().TolUserDataReducer.deliveryAddresses ?? [],

  getUserTolDeliveryAddressZoneCode(): string {
    const [address] = tolUtils.getUserTOLDeliveryAddresses();
    return String(address?.shippingAreas?.[0]?.zone?.id ?? tolUtils.DEFAULT_ZONE_CODE);
  },

  /** Puts the stored login at the online store back into the state. */
  async relogin() {
    const responseData = await TolToken.loadFromStorage();
    const userData = await TolMasterDataAndUser.loadFromStorage();
    AppStore.dispatch(TolUserDataReducerSliceActions.onSetUserData({ userData }));
    AppStore.dispatch(TolUserTokenSliceActions.onSetData({ responseData }));
  },

  /** Loads the online store's user and sort orders anew. */
  async getTolMasterDataInfo() {
    await holdStoreUser(await new TaskTolGetUser().makeCall());
    await new TaskTolGetCatalogOrderTypes().makeCall();
  },
};

export const TolUtils = { getInstance: () => tolUtils };
