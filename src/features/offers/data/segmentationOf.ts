import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { ESegmentationImageType, type OfferSegmentation } from "../model/OfferSegmentation";

/** The member has chosen the product. */
export const CHOSEN = 1;
const OFTEN_BOUGHT = [2, 3, 4];

/** Says in the app's language why the club gives a member this favourites offer. */
export function segmentationOf(reason: number): OfferSegmentation {
  if (reason === CHOSEN)
    return {
      title: TR(I18nConstants.TR_TU_SELECCION),
      description: TR(I18nConstants.TR_PRODUCTO_SELECCIONADO_POR_TI),
      color: AppColors.RED_CD1E13,
      imageType: ESegmentationImageType.TU_SELECCION,
    };
  if (OFTEN_BOUGHT.includes(reason))
    return {
      title: TR(I18nConstants.TR_TE_GUSTA),
      description: TR(I18nConstants.TR_PRODUCTO_QUE_SUELES_COMPRAR_HABITUALMENTE),
      color: AppColors.GREEN_93C01F,
      imageType: ESegmentationImageType.TE_GUSTA,
    };
  return {
    title: TR(I18nConstants.TR_TE_PUEDE_GUSTAR),
    description: TR(I18nConstants.TR_POR_TUS_COMPRAS_ANTERIORES_TE_RECOMENDAMOS_PROBAR),
    color: AppColors.VIOLET_E5007E,
    imageType: ESegmentationImageType.TE_PUEDE_GUSTAR,
  };
}
