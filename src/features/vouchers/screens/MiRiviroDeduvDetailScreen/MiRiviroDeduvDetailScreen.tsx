import { FlatList, StyleSheet, Text, View } from "react-native";
import { goBack } from "#/core/navigation/navigationRef";
import { formatDate } from "#/features/catalogue/services/ProductTextFormatter";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { inEuros } from "#/ui/format/inEuros";
import { animateNextLayout } from "#/ui/layout/animateNextLayout";
import { Screen, useScreenEnd } from "#/ui/layout/Screen";
import { useLoad } from "#/ui/layout/useLoad";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import type { RiviroDeduvLine } from "../../model/RiviroDeduvDetails";
import { ChequesService } from "../../services/ChequesService";

async function _requestRiviroDeduvProducts() {
  const { data } = await ChequesService.getInstance().getActualChequeRegaloDetails();
  animateNextLayout("linear");
  return data;
}

/** Without a connection there is no message: the screen itself says that there is nothing to show. */
function tell(failure: unknown) {
  if (failure === I18nConstants.TR_NO_HAY_CONEXION_A_INTERNET) return;
  DialogUtils.showGeneralConnectionErrorModal(failure, undefined, goBack);
}

/** The products whose purchases earned the growth part of this month's voucher. */
export function MiRiviroDeduvDetailScreen() {
  const { answer, isLoading } = useLoad(_requestRiviroDeduvProducts, "", tell);
  const isProcessing = answer?.procesando ?? false;
  const products = (!isProcessing && answer?.data) || [];
  return (
    <Screen
      toolbar={<OBToolbar title={TR(I18nConstants.TR_DETALLE_DE_MI_RIVIRO_DEDUV)} imgLeftSource={AppImages.IC_CLOSE} />}
    >
      {!isProcessing && renderTotalAcumulado(products)}
      <FlatList
        data={products}
        keyExtractor={({ idRiviro_deduv_registro_desglose_productos }) => idRiviro_deduv_registro_desglose_productos}
        renderItem={_renderProductItem}
        ListHeaderComponent={isProcessing ? null : getProductsListHeaderComponent}
        ListFooterComponent={getProductsListFooterComponent(isProcessing, !isLoading && products.length === 0)}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.list, { paddingBottom: useScreenEnd() }]}
      />
      <LoadingView
        isShow={isLoading}
        translucent={false}
        backgroundColor={AppColors.GREY_EBE1DE_A50}
        style={styles.loading}
      />
    </Screen>
  );
}

function renderTotalAcumulado(products: RiviroDeduvLine[]) {
  const total = products.reduce((sum, line) => sum + Number(line.importe_descuento_acumulado), 0);
  const day = (text?: string) => formatDate(text) || "--/--/----";
  return (
    <View style={styles.total}>
      <Text style={styles.sum}>
        {TR(I18nConstants.TR_DESCUENTO_ACUMULADO_PLACEHOLDER, total > 0 ? CommonUtils.formatNumber(total) : "--")}
      </Text>
      <Text style={styles.period}>
        {TR(I18nConstants.TR_DESDE_EL_AL_PLACEHOLDER, day(products[0]?.periodo_desde), day(products[0]?.periodo_hasta))}
      </Text>
    </View>
  );
}

/** The figures grow less than the rest, to leave room for the product's name when text is large. */
const Columns = ({ texts: [name, uses, discount], isTitle }: { texts: string[]; isTitle?: boolean }) => (
  <View style={[styles.row, isTitle && styles.titles]}>
    <Text style={[styles.text, styles.name, isTitle && styles.title]}>{name}</Text>
    <Text maxFontSizeMultiplier={1.5} style={[styles.text, styles.uses, isTitle && styles.title]}>
      {uses}
    </Text>
    <Text maxFontSizeMultiplier={1.5} style={[styles.text, styles.discount, isTitle && styles.title]}>
      {discount}
    </Text>
  </View>
);

const _renderProductItem = ({ item }: { item: RiviroDeduvLine }) => (
  <Columns
    texts={[
      item.descripcion_articulo,
      String(item.numero_usos_descuento),
      inEuros(Number(item.importe_descuento_acumulado)),
    ]}
  />
);

const getProductsListHeaderComponent = () => (
  <Columns
    isTitle
    texts={[
      TR(I18nConstants.TR_DESCRIPCION_DEL_PRODUCTO),
      TR(I18nConstants.TR_CANTIDAD),
      TR(I18nConstants.TR_DESCUENTO),
    ]}
  />
);

function getProductsListFooterComponent(isProcessing: boolean, isEmpty: boolean) {
  const notice = isProcessing
    ? I18nConstants.TR_ESTAMOS_PROCESANDO_LA_INFORMACION_DE_ESTE_MES_EN_BREVE_PODRAS_CONSULTARLA
    : I18nConstants.TR_EN_ESTOS_MOMENTOS_NO_SE_DISPONE_DEL_DETALLE_DE_TU_RIVIRO_DEDUV;
  return (
    <>
      {isEmpty && <Text style={styles.notice}>{TR(notice)}</Text>}
      <View style={styles.advice}>
        <Text style={styles.adviceText}>{TR(I18nConstants.TR_SIGUE_COMPRANDO_PRODUCTOS_RIVIRO_DEDUV)}</Text>
      </View>
    </>
  );
}

const text13 = { ...textStyles.small, fontSize: 13, lineHeight: 18, color: AppColors.TEXT_3A3A41 };

const styles = StyleSheet.create({
  total: {
    alignItems: "center",
    gap: 5,
    marginTop: 12,
    marginHorizontal: 15,
    padding: 12,
    borderRadius: 4,
    backgroundColor: AppColors.WHITE_F7F7F7,
  },
  sum: { ...textStyles.rowLabel, textAlign: "center" },
  period: { ...text13, textAlign: "center" },
  list: { padding: 15 },
  row: { flexDirection: "row", paddingVertical: 6 },
  titles: { marginBottom: 6, borderBottomWidth: 1, borderBottomColor: AppColors.ORANGE_F8951D },
  text: text13,
  title: { fontFamily: AppFonts.Nunito_Bold, color: AppColors.ORANGE_F8951D },
  name: { flex: 1 },
  // A title can be a little wider.
  uses: { minWidth: "20%", textAlign: "center" },
  discount: { minWidth: "20%", paddingLeft: 6, textAlign: "right" },
  notice: { ...text13, marginTop: 25, textAlign: "center" },
  advice: {
    width: "85%",
    alignSelf: "center",
    marginVertical: 40,
    padding: 15,
    borderRadius: 4,
    backgroundColor: AppColors.ORANGE_F8951D,
  },
  adviceText: { ...textStyles.rowLabel, color: AppColors.WHITE_FFF, textAlign: "center" },
  loading: { justifyContent: "flex-start", paddingTop: 40 },
});
