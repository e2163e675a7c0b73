/** Picture names of the badge. */
export enum ESegmentationImageType {
  TU_SELECCION = "IC_HEART_WHITE_STROKE",
  TE_GUSTA = "IC_HAPPY_FACE_WHITE_STROKE",
  TE_PUEDE_GUSTAR = "IC_HAPPY_FACE_BLINK_WHITE_STROKE",
}

/** The badge that tells why a member has a favourites offer. */
export interface OfferSegmentation {
  title: string;
  description: string;
  color: string;
  imageType: ESegmentationImageType;
}
