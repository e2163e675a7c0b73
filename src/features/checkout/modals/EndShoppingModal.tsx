import { Image, StyleSheet, Text, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { emit } from "#/core/navigation/eventBus";
import { goToStoreShowcaseScreen } from "#/core/navigation/goToStoreShowcaseScreen";
import { AppStore } from "#/core/state/AppStore";
import { ShoppingCarReducerSliceActions } from "#/features/cart/model/ShoppingCarReducer";
import { refreshShoppingCart } from "#/features/cart/services/storedCart";
import { showCartQuantities } from "#/features/cart/services/unsentEdits";
import type { MyShoppingOrderDetail } from "#/features/orders/model/MyShoppingOrderDetail";
import { addSlotToCalendar } from "#/features/orders/services/CalendarService";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { StringUtils } from "#/ui/format/StringUtils";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBButton } from "#/ui/widgets/OBButton";
import { TextButton } from "#/ui/widgets/TextButton";
import { Touchable } from "#/ui/widgets/Touchable";
import type { BuyData } from "../model/TolCheckout";
import { goToShoppingHistoryScreen } from "../use-cases/goToShoppingHistoryScreen";
import { reloadVouchers } from "../use-cases/reloadVouchers";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    /** `appMode` is the placed order to which this one adds products. */
    EndShoppingModal: Partial<BuyData> & { appMode?: MyShoppingOrderDetail };
  }
}

/** Confirms an order. */
export class EndShoppingModal extends OBBaseModal<"EndShoppingModal"> {
  override backHandler = () => {
    this.onBackPressed();
    return true;
  };

  override componentDidMount() {
    super.componentDidMount();
    AppStore.dispatch(ShoppingCarReducerSliceActions.onResetReducer());
    // Products tapped since the order was sent belong to the next one, and must not disappear with the reset.
    showCartQuantities();
    AnalyticsEvents.CHECKOUT.COMPRA_COMPLETADA.eventTrack();
    emit("DeliverySchedule");
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    // Products added while the order was being placed are still in the store's cart.
    refreshShoppingCart(false).catch(() => {});
    // Not earlier: in the morning the member service may ask for a code, and that question would lie over this.
    reloadVouchers().catch(() => {});
  }

  override onBackPressed() {
    goToStoreShowcaseScreen();
  }

  private addToCalendar = () => {
    const { address, date, iHour, eHour } = this.props.route.params;
    void addSlotToCalendar({ address, day: date, startHour: iHour, endHour: eHour });
  };

  override renderContent() {
    const { id, email, date, iHour, eHour, appMode } = this.props.route.params;
    return (
      <View style={styles.content}>
        {this.getCloseViewComponent(styles.close)}
        {this.getHeaderImgComponent(AppImages.IC_HAPPY_ORANGE, styles.face)}
        <Text accessibilityRole="header" style={this.getTitleStyle(styles.title)}>
          {TR(I18nConstants.TR_GRACIAS_POR_CONFIAR_EN_NOSOTROS)}
        </Text>
        <Text style={this.getDescriptionStyle(styles.description)}>
          {TR(I18nConstants.TR_HEMOS_RECIBIDO_TU_COMPRA_CORRECTAMENTE)}
        </Text>
        <View style={styles.box}>
          <Text style={styles.text}>{TR(I18nConstants.TR_TU_NUMERO_DE_PEDIDO_ES)}</Text>
          <Text allowFontScaling={false} style={styles.number}>
            {id}
          </Text>
          {appMode && (
            <Text style={styles.text}>
              {TR(I18nConstants.TR_PSD2_ESTE_PEDIDO_ES_UNA_AMPLIACION_DE)}
              <Text style={styles.extended}>{appMode.order.orderId}</Text>
            </Text>
          )}
          <Text style={[styles.text, styles.email]}>
            {TR(I18nConstants.TR_AHORA_SOLO_TE_FALTA_COMPROBARLO_EN)}
            {"\n"}
            <Text style={styles.bold}>{StringUtils.breakAfterAt(email ?? "")}</Text>
          </Text>
          <View style={styles.line} />
          <Text style={styles.text}>
            {TR(I18nConstants.TR_TU_PEDIDO_LLEGARA_EL)}
            <Text style={styles.bold}>{` ${date ?? ""} `}</Text>
            {TR(I18nConstants.TR_ENTRE_LAS)}
            <Text style={styles.bold}>{` ${iHour ?? ""} `}</Text>
            {TR(I18nConstants.TR_Y_LAS)}
            <Text style={styles.bold}>{`\u00a0${eHour ?? ""}`}</Text>
          </Text>
          <Touchable onPress={this.addToCalendar} hitSlop={10} style={styles.calendar}>
            <Image source={AppImages.IC_ADD_CALENDAR} style={styles.calendarIcon} />
            <Text allowFontScaling={false} style={textStyles.smallTextButton}>
              {TR(I18nConstants.TR_ANYADIR_A_AGENDA)}
            </Text>
          </Touchable>
        </View>
        <Text style={styles.hint}>{TR(I18nConstants.TR_CONSULTA_TU_COMPRA_EN_TU_AREA_DE_USUARIO)}</Text>
        <View style={styles.buttons}>
          <TextButton onPress={goToShoppingHistoryScreen} style={styles.button} textStyle={styles.orders}>
            {TR(I18nConstants.TR_IR_A_MIS_COMPRAS)}
          </TextButton>
          <OBButton text={TR(I18nConstants.TR_CERRAR)} onPress={() => this.onBackPressed()} style={styles.button} />
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  content: { alignItems: "center" },
  close: { position: "absolute", top: -5, right: 0, zIndex: 1 },
  face: { width: 70, height: 70, marginTop: 5 },
  title: { paddingBottom: 5 },
  description: { paddingBottom: 15 },
  box: {
    alignSelf: "stretch",
    alignItems: "center",
    paddingVertical: 15,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: AppColors.ORANGE_FFF7EB,
  },
  text: { ...textStyles.small, textAlign: "center", color: AppColors.TEXT_3A3A41 },
  bold: { fontFamily: AppFonts.Nunito_Bold },
  number: { ...textStyles.detailPrice, color: AppColors.ORANGE_F8951D },
  extended: { fontFamily: AppFonts.Nunito_Extra_Bold, color: AppColors.TEXT_F8951D },
  // As wide as the box, so that a long e-mail address breaks at its edge.
  email: { alignSelf: "stretch", marginTop: 5 },
  line: { width: 60, height: 1, marginVertical: 12, backgroundColor: AppColors.GREY_C6C6C6 },
  calendar: { flexDirection: "row", alignItems: "center", gap: 8, marginTop: 12 },
  calendarIcon: { width: 20, height: 20, tintColor: AppColors.ORANGE_F8951D },
  hint: { ...textStyles.small, marginVertical: 15, textAlign: "center" },
  buttons: { flexDirection: "row", alignItems: "center", alignSelf: "stretch" },
  button: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  orders: { ...textStyles.smallTextButton, lineHeight: 20, paddingHorizontal: 10, textAlign: "center" },
});
