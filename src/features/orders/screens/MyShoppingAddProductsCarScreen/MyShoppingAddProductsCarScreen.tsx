import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { dayjs } from "#/core/model/dayjs";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { ShoppingCarDropdownSection } from "#/features/cart/components/ShoppingCarDropdownSection";
import { ShoppingCarSectionList } from "#/features/cart/components/ShoppingCarSectionList";
import { useSelectedProducts } from "#/features/cart/hooks/cartSelectors";
import { useAppModeOrder } from "#/features/cart/hooks/useAppModeOrder";
import type { TolShoppingCartLine } from "#/features/cart/model/TolShoppingCart";
import { ERROR_EDITS_NOT_SENT, sendAllEdits } from "#/features/cart/services/cartEdits";
import { refreshShoppingCart } from "#/features/cart/services/storedCart";
import { ProductOrigin } from "#/features/catalogue/model/ProductOrigin";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { Screen } from "#/ui/layout/Screen";
import { AppImages } from "#/ui/theme/AppImages";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { TitleDescriptionInColumn } from "../../components/TitleDescriptionInColumn";
import { formatDeliverySlot } from "../../model/formatDeliverySlot";
import { formatOrderAddress } from "../../model/formatOrderAddress";

/** The products that were chosen for a placed order. */
export function MyShoppingAddProductsCarScreen({ navigation }: ScreenProps<"MyShoppingAddProductsCarScreen">) {
  const cart = useSelectedProducts();
  const orderId = useAppModeOrder()?.order.order.orderId ?? "";
  const [isLoading, setIsLoading] = useState(false);

  function openProduct({ product }: TolShoppingCartLine) {
    const productsArray = cart?.productsData?.products?.map((line) => line.product) ?? [];
    const index = productsArray.findIndex(({ id }) => id === product.id);
    navigate(EScreenConstants.PRODUCT_DETAILS_TAB_STACK, {
      product,
      origin: ProductOrigin.TIENDA,
      productsArray,
      index,
    });
  }

  async function validate() {
    setIsLoading(true);
    try {
      // Sends the last taps first, so that the summary has their cost too.
      await sendAllEdits();
      await refreshShoppingCart();
      if (navigation.isFocused()) navigate(EScreenConstants.BUY_SUMMARY_SCREEN);
    } catch (failure) {
      if (failure !== ERROR_EDITS_NOT_SENT) DialogUtils.showGeneralConnectionErrorModal(failure);
    }
    setIsLoading(false);
  }

  return (
    <Screen
      toolbar={<OBToolbar title={TR(I18nConstants.TR_PEDIDO_X, orderId)} />}
      panel={<ShoppingCarDropdownSection selectedProducts={cart} isLoading={isLoading} pressTotalButton={validate} />}
    >
      <ShoppingCarSectionList
        onPressItem={openProduct}
        ListHeaderComponent={<MyShoppingAddProductsCarHeaderSection />}
        ListEmptyComponent={
          <ListEmptyComponent
            image={AppImages.IC_SHOPPING_CAR}
            title={TR(I18nConstants.TR_LISTA_DE_LA_COMPRA_VACIA)}
            body={TR(I18nConstants.TR_ANYADE_PRODUCTOS_PARA_ANYADIRLOS_AL_PEDIDO)}
          />
        }
      />
    </Screen>
  );
}

/** The order that the products go to. */
function MyShoppingAddProductsCarHeaderSection() {
  const mode = useAppModeOrder();
  if (!mode) return null;
  const { delivery } = mode.orderDetails;
  return (
    <View style={styles.header}>
      <TitleDescriptionInColumn
        title={TR(I18nConstants.TR_FECHA_DEL_PEDIDO)}
        description={dayjs.utc(mode.order.order.date).format("DD/MM/YYYY HH:mm[h]")}
        separationSize={5}
      />
      <TitleDescriptionInColumn
        title={TR(I18nConstants.TR_DIRECCION_DE_ENTREGA)}
        description={formatOrderAddress(delivery.address)}
        separationSize={5}
      />
      <TitleDescriptionInColumn
        title={TR(I18nConstants.TR_FECHA_DE_ENTREGA)}
        description={formatDeliverySlot(delivery)}
        separationSize={5}
      />
    </View>
  );
}

const styles = StyleSheet.create({ header: { gap: 15, paddingHorizontal: 15, paddingTop: 10, paddingBottom: 15 } });
