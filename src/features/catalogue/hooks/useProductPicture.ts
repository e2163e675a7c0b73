import { useAppSelector } from "#/core/state/AppStore";
import type { TolProduct } from "../model/TolProduct";
import { type PictureSize, TolUtils } from "../services/TolUtils";

/** The address of a product's first picture, if it has one: small for lines, short for cards, large for the detail. */
export function useProductPicture(product?: TolProduct, size: PictureSize = "SHORT") {
  const sizes = useAppSelector((state) => state.TolMasterDataReducer.plindoMasterdata.app?.api?.images);
  const address = product?.media?.[0]?.url || product?.productData.imageURL;
  return address && TolUtils.getInstance().getImageUrlResized(address, size, sizes);
}
