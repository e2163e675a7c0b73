import { AppImages } from "#/ui/theme/AppImages";
import { ESegmentationImageType } from "../model/OfferSegmentation";

/** The picture on the badge of a favourites offer; the heart by default. */
export const SegmentationImageTypeFormatter = {
  getImage: (type = ESegmentationImageType.TU_SELECCION) => AppImages[type],
};
