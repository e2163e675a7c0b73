import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { ProductOrigin } from "#/features/catalogue/model/ProductOrigin";
import {
  type VisualizationListType,
  VisualizationListTypeFavourites,
  VisualizationListTypeOffers,
} from "#/features/catalogue/model/VisualizationListType";
import { type CouponEntity, ECouponGroup } from "../model/CouponEntity";

/** Opens an offer among the others of its list. `listType` replaces that of the offer's kind. */
export function openOffer(offer: CouponEntity, list: CouponEntity[], listType?: VisualizationListType) {
  const isFavourite = offer.source === ECouponGroup.FAVOURITES;
  const ListType = isFavourite ? VisualizationListTypeFavourites : VisualizationListTypeOffers;
  navigate(EScreenConstants.PRODUCT_DETAILS_TAB_STACK, {
    origin: isFavourite ? ProductOrigin.MIS_FAVORITOS : ProductOrigin.MIS_CUPONES_AHORRO,
    offer,
    productsArray: list,
    isOffer: true,
    index: list.indexOf(offer),
    visualizationListType: listType ?? new ListType(),
  });
}
