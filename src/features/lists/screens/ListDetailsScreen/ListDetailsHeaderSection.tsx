import { StyleSheet } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { RouteHandle } from "#/core/navigation/RootParamList";
import { whenInFront } from "#/core/navigation/whenInFront";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppImages } from "#/ui/theme/AppImages";
import { OBAppPopupMenu } from "#/ui/widgets/OBAppPopupMenu";
import { OBButton } from "#/ui/widgets/OBButton";
import { TopMenuToolbar } from "#/ui/widgets/TopMenuToolbar";
import { MenuRowRemoveShoppingList, MenuRowShareList } from "../../components/listMenuRows";
import type { ShoppingList, ShoppingListDetails } from "../../model/ShoppingList";

const { LISTAS } = AnalyticsEvents;

type Props = {
  list: ShoppingList;
  details?: ShoppingListDetails;
  isLoading: boolean;
  addToCart: () => void;
  /** Covers the screen while the list is being deleted. */
  setIsRemoving: (isOn: boolean) => void;
  navigation: RouteHandle;
};

/** The name of the open list, the way to the cart and the list's menu. */
export function ListDetailsHeaderSection({ list, details, isLoading, addToCart, setIsRemoving, navigation }: Props) {
  // The details also know what another device has added or removed.
  const hasProducts = (details?.categories ?? list.products).length > 0;
  const menu = [
    hasProducts && MenuRowShareList(list, details, undefined, () => LISTAS.COMPARTIR_LISTA_DESDE_DETALLES.eventTrack()),
    MenuRowRemoveShoppingList(
      list,
      () => setIsRemoving(true),
      () => {
        LISTAS.ELIMINAR_LISTA_DESDE_DETALLES.eventTrack();
        setIsRemoving(false);
        whenInFront(navigation, () => navigate(EScreenConstants.MY_SHOPPING_LISTS_SCREEN));
      },
    ),
  ];
  return (
    <TopMenuToolbar
      title={list.name}
      leftImage={AppImages.IC_ARROW_TO_LEFT}
      extraTitleButton={() =>
        hasProducts && (
          <OBButton
            text={TR(I18nConstants.TR_ANYADIR)}
            image={AppImages.IC_SHOPPING_CARD_ALT}
            onPress={addToCart}
            isLoading={isLoading}
            style={styles.add}
            imageStyle={styles.cart}
          />
        )
      }
      rightComponent={() => <OBAppPopupMenu buttons={menu} triggerWrapper={styles.dots} />}
    />
  );
}

const styles = StyleSheet.create({
  add: { width: "auto", paddingVertical: 6, paddingHorizontal: 12 },
  cart: { width: 18, height: 18 },
  dots: { alignItems: "flex-end" },
});
