import { AppImages } from "#/ui/theme/AppImages";
import { ESegmentationImageType } from "../model/OfferSegmentation";

/** Gives the badge of a favourites offer its picture; the heart for want of another. */
export const SegmentationImageTypeFormatter = {
  getImage: (type = ESegmentationImageType.TU_SELECCION) => AppImages[type],
};
