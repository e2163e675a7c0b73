/*
 * Shows a placed order from the detail in the route's params and keeps that detail in state, so
 * that the menu can replace it after a change. The order itself is read from the store, which lets
 * the menu follow changes made to the list. The detail's categories feed three places: the
 * sections of the list, the products to browse through when one is pressed, and the lines to buy
 * again. The menu takes its buttons from `useOrderMenu`, and the panel shows the costs.
 */
import { useState } from "react";
import { SectionList, StyleSheet, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { useAppSelector } from "#/core/state/AppStore";
import { whileLoading } from "#/core/state/whileLoading";
import { SectionHeaderTitle } from "#/features/cart/components/SectionHeaderTitle";
import { ProductOrigin } from "#/features/catalogue/model/ProductOrigin";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { inEuros } from "#/ui/format/inEuros";
import { bodyColumn, Screen } from "#/ui/layout/Screen";
import { AppImages } from "#/ui/theme/AppImages";
import { OBAnimateDropdownButton } from "#/ui/widgets/OBAnimateDropdownButton";
import { OBAppPopupMenu } from "#/ui/widgets/OBAppPopupMenu";
import { TopMenuToolbar } from "#/ui/widgets/TopMenuToolbar";
import { useOrderMenu } from "../../hooks/useOrderMenu";
import type { MyShoppingOrder } from "../../model/MyShoppingOrder";
import type { MyShoppingOrderDetail, MyShoppingOrderLine } from "../../model/MyShoppingOrderDetail";
import { asUserStartAddProductsToOrder } from "../../use-cases/asUserStartAddProductsToOrder";
import { MyShoppingDetailsListHeader } from "./MyShoppingDetailsListHeader";
import { MyShoppingOrderDetailsCard } from "./MyShoppingOrderDetailsCard";

/**
 * Merges this route into the shared list of params, so that `navigate` and `ScreenProps` check
 * what is passed to this screen.
 */
declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    /** `order` is the same order as the list of orders has it. */
    MyShoppingDetailScreen: { orderDetail: MyShoppingOrderDetail; order: MyShoppingOrder };
  }
}

type Categories = MyShoppingOrderDetail["productDetail"]["productCategories"];

/**
 * SectionList reads the items of a section from `data`. The rest of the category is kept because
 * the section's header needs its `name`. An order without categories gives no sections, and a
 * category without products gives a section with no items.
 */
const transformProductsToSections = (categories: Categories = []) =>
  categories.map((category) => ({ ...category, data: category.products ?? [] }));

/** A placed order: what was bought, where and when it comes, and what can still be done with it. */
export function MyShoppingDetailScreen({ route: { params } }: ScreenProps<"MyShoppingDetailScreen">) {
  // The param is only the first value. After that the detail changes through `onUpdateOrder` of
  // the menu, and new params on the same mounted screen would not replace it.
  const [orderDetails, setOrderDetails] = useState(params.orderDetail);
  // Looks the order up by its id, as the object in the params is the one from the moment of
  // opening and does not change with the store.
  const held = useAppSelector(({ MyOnlineShoppingsReducer }) =>
    MyOnlineShoppingsReducer.orders.find(({ order }) => order.orderId === params.order.order.orderId),
  );
  // The list in the store may not hold the order, and then the one from the params keeps the title
  // and the menu working.
  const order = held ?? params.order;
  return (
    <Screen
      toolbar={
        <TopMenuToolbar
          leftImage={AppImages.IC_ARROW_TO_LEFT}
          title={TR(I18nConstants.TR_COMPRA_X, order.order.orderId)}
          rightComponent={() => (
            <MyShoppingDetailsPopupMenu order={order} orderDetails={orderDetails} onUpdateOrder={setOrderDetails} />
          )}
        />
      }
      panel={<MyShoppingDetailsDropdown orderDetails={orderDetails} />}
    >
      <MyShoppingDetailsContentSection orderDetails={orderDetails} />
    </Screen>
  );
}

function MyShoppingDetailsContentSection({ orderDetails }: { orderDetails: MyShoppingOrderDetail }) {
  const sections = transformProductsToSections(orderDetails.productDetail.productCategories);

  function openProduct({ product }: MyShoppingOrderLine) {
    const lines = sections.flatMap(({ data }) => data);
    const productsArray = lines.filter((line) => line.product.availability).map((line) => line.product.productId);
    navigate(EScreenConstants.PRODUCT_DETAILS_TAB_STACK, {
      origin: ProductOrigin.TIENDA,
      productsArray,
      index: productsArray.indexOf(product.productId),
    });
  }

  return (
    <SectionList
      sections={sections}
      keyExtractor={({ product }) => String(product.productId)}
      stickySectionHeadersEnabled={false}
      showsVerticalScrollIndicator={false}
      ListHeaderComponent={<MyShoppingDetailsListHeader orderDetails={orderDetails} />}
      renderSectionHeader={({ section }) => (
        <View style={styles.title}>
          <SectionHeaderTitle title={section.name} />
        </View>
      )}
      renderItem={({ item }) => <MyShoppingOrderDetailsCard line={item} onPress={openProduct} style={styles.line} />}
      contentContainerStyle={styles.list}
    />
  );
}

type MenuProps = {
  order: MyShoppingOrder;
  orderDetails: MyShoppingOrderDetail;
  /**
   * Receives the whole new detail, which replaces the one on the screen.
   */
  onUpdateOrder: (detail: MyShoppingOrderDetail) => void;
};

function MyShoppingDetailsPopupMenu({ order, orderDetails, onUpdateOrder }: MenuProps) {
  // Passes the detail that is already here along with the order, whereas the list of orders starts
  // the same step with the order alone. `void` drops the promise, as the menu expects no result.
  const addProducts = () => void whileLoading(() => asUserStartAddProductsToOrder(order, orderDetails));
  const { buttons, onPressTrigger } = useOrderMenu(order, addProducts, onUpdateOrder);
  // Has to stay below the hook, which must run on every render. Without buttons there is no
  // trigger either.
  if (!buttons.length) return null;
  return <OBAppPopupMenu buttons={buttons} onPressTrigger={onPressTrigger} triggerWrapper={styles.trigger} />;
}

/** Offers to add all products to the cart. The modal then names those that the delivery zone does not have. */
function buyAgain(categories: Categories) {
  // Without categories neither the modal nor the analytics event follows. An empty list does pass,
  // and opens the modal with no products.
  if (!categories) return;
  // Takes every line, including those that are not sold now, with the quantity that was ordered
  // then.
  const lines = categories.flatMap(({ products = [] }) => products);
  navigate(EModalConstants.OBADD_PRODUCTS_INTO_LIST_MODAL, {
    products: lines.map(({ product, remarks = "", quantity }) => ({
      id: product.productId,
      remark: remarks,
      quantity,
    })),
    description: TR(I18nConstants.TR_QUIERES_ANYADIR_AL_CARRITO_LOS_PRODUCTOS_DE_LA_COMPRA_ANTERIOR),
  });
  // Counts the opening of the modal and not its outcome: the member has not answered yet at this
  // point.
  AnalyticsEvents.CARRITO.ANYADIR_AL_CARRITO_ANTIGUA_COMPRA.eventTrack();
}

/** What the order cost. */
function MyShoppingDetailsDropdown({ orderDetails }: { orderDetails: MyShoppingOrderDetail }) {
  const { productDetail, summary } = orderDetails;
  // A plain function that builds one row, called without its object, so it must not come to depend
  // on `this`.
  const line = OBAnimateDropdownButton.animatedCarDefaultLine;
  return (
    <OBAnimateDropdownButton
      buttonText={TR(I18nConstants.TR_VOLVER_A_COMPRAR)}
      onPress={() => buyAgain(productDetail.productCategories)}
      everShowView={line(TR(I18nConstants.TR_TOTAL_COMPRA), inEuros(summary.totalPay), "bold")}
    >
      {line(TR(I18nConstants.TR_PRODUCTOS), String(productDetail.totalProducts))}
      {line(TR(I18nConstants.TR_TOTAL_DE_PRODUCTOS), inEuros(summary.amount))}
      {line(TR(I18nConstants.TR_DESCUENTOS), inEuros(summary.discount))}
      {line(TR(I18nConstants.TR_GASTOS_DE_PREPARACION_Y_ENVIO), inEuros(summary.deliveryExpenses))}
    </OBAnimateDropdownButton>
  );
}

const styles = StyleSheet.create({
  list: { ...bodyColumn, paddingBottom: 15 },
  title: { paddingVertical: 5 },
  line: { marginHorizontal: 15, marginVertical: 5 },
  trigger: { width: 24 },
});
