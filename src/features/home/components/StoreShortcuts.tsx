/*
 * Offers three shortcuts into the shop, each an IconButtonWithBottomText with its own icon,
 * caption and handler. The categories open directly, the most purchased products are opened by
 * TOLProductsService after the press is reported, and the last purchase is fetched first and then
 * offered in a modal. The handlers live outside the components, as they need nothing from the
 * props.
 */
import { StyleSheet } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { TargetOneManthan } from "#/core/analytics/TargetOneManthan";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { isUserLogged } from "#/core/state/isUserLogged";
import { useTranslation } from "#/core/state/useTranslation";
import { whileLoading } from "#/core/state/whileLoading";
import { VisualizationListTypeLatestProductsPurchased } from "#/features/catalogue/model/VisualizationListType";
import { searchForCart } from "#/features/catalogue/services/goToResultProductScreenFromSearch";
import { TOLProductsService } from "#/features/catalogue/services/TOLProductsService";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { AppImages } from "#/ui/theme/AppImages";
import { asUserGetLastShoppingProducts } from "../use-cases/asUserGetLastShoppingProducts";
import { IconButtonWithBottomText, type TileProps } from "./IconButtonWithBottomText";

/**
 * Wrapped in a function of its own, so navigate gets exactly these two arguments and not the press
 * event.
 */
const openCategories = () => navigate(EScreenConstants.SEARCH_PRODUCTS_SCREEN, searchForCart);

/**
 * The tile props are spread before the fixed ones, so a caller can style the button but not
 * replace its icon, text or action.
 */
export function CategoriesButton(tile: TileProps) {
  return (
    <IconButtonWithBottomText
      {...tile}
      source={AppImages.IC_CATEGORY_MENU}
      text={useTranslation(I18nConstants.TR_CATEGORIAS)}
      onPress={openCategories}
      imageStyle={styles.categories}
    />
  );
}

/** Offers to add the products of the last purchase to the cart. */
async function buyAgain() {
  // A visitor is sent to the registration modal before the loading state starts, and nothing is
  // requested.
  if (!isUserLogged()) return navigate(EModalConstants.REGISTRATION_REQUIRED_MODAL);
  await whileLoading(async () => {
    try {
      // Nothing is added to the cart here. The lines are only handed to the modal in the shape it
      // takes: a line with quantity 2 becomes an entry with the product's id, quantity 2 and its
      // remark, marked as coming from the latest purchase.
      const lines = await asUserGetLastShoppingProducts();
      navigate(EModalConstants.OBADD_PRODUCTS_INTO_LIST_MODAL, {
        products: lines.map(({ product, quantity, remarks }) => ({
          id: product.id,
          quantity,
          remark: remarks,
          listType: new VisualizationListTypeLatestProductsPurchased(),
        })),
        description: TR(I18nConstants.TR_QUIERES_ANYADIR_AL_CARRITO_LOS_PRODUCTOS_DE_LA_COMPRA_ANTERIOR),
      });
    } catch (failure) {
      // NO_DATA is not a fault but means that there is no earlier purchase, so it gets a friendly
      // hint to start shopping. The code is compared directly with the rejected value, so this
      // works only while the use case rejects with the bare code and not with an Error around it.
      // Any other failure is shown as a connection error.
      if (failure !== EServiceErrorCodes.NO_DATA) return DialogUtils.showGeneralConnectionErrorModal(failure);
      DialogUtils.showErrorDialog(
        TR(I18nConstants.TR_EMPIEZA_A_ANYADIR_PRODUCTOS_A_TU_CARRITO_DESDE_LA_SECCION_DE_LA_TIENDA),
        TR(I18nConstants.TR_AUN_NO_HAS_HECHO_NINGUNA_COMPRA),
      );
    }
  });
}

export function LastShoppingButton(tile: TileProps) {
  return (
    <IconButtonWithBottomText
      {...tile}
      source={AppImages.IC_ADD_LAST_CARD}
      text={useTranslation(I18nConstants.TR_ULTIMA_COMPRA)}
      onPress={buyAgain}
    />
  );
}

/**
 * The press is reported to both analytics channels before the service takes over, so it counts
 * whatever the service does next.
 */
function openMostPurchased() {
  AnalyticsEvents.BUSQUEDA.TUS_MAS_COMPRADOS_TIENDA.eventTrack();
  TargetOneManthan.postEvent("TUS_MAS_COMPRADOS_TIENDA", {});
  TOLProductsService.getInstance().openUserMorePurchases();
}

export function MostPurchasedButton(tile: TileProps) {
  return (
    <IconButtonWithBottomText
      {...tile}
      source={AppImages.IC_SHOPPING_BAG}
      text={useTranslation(I18nConstants.TR_TUS_MAS_COMPRADOS)}
      onPress={openMostPurchased}
    />
  );
}

const styles = StyleSheet.create({
  categories: { width: 26, height: 26 },
});
