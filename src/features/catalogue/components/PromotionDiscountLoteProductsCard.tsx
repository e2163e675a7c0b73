import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigatePush } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { textStyles } from "#/ui/theme/textStyles";
import { CheckedRowWithButton } from "#/ui/widgets/CheckedRowWithButton";
import { WarningBox } from "#/ui/widgets/WarningBox";
import { useIsPromotionDiscountLoteAdded, useLoteDiscountImage } from "../hooks/useSavingsBundle";
import { getLoteFromTolProduct } from "../model/savingsBundles";
import type { TolProduct } from "../model/TolProduct";
import { formatDate } from "../services/ProductTextFormatter";

type Props = { product?: TolProduct; style?: StyleProp<ViewStyle> };

/** Leads to the savings bundle that a product belongs to; nothing for others. */
export function PromotionDiscountLoteProductsCard({ product, style }: Props) {
  const [bundle] = getLoteFromTolProduct(product);
  const isAdded = useIsPromotionDiscountLoteAdded(bundle?.promotionId);
  const image = useLoteDiscountImage();
  if (!bundle) return null;
  const { promotionId, shortDescription, from, to } = bundle;
  return (
    <WarningBox style={[styles.box, style]}>
      <View style={styles.row}>
        <Image source={image} style={styles.image} />
        <View style={styles.texts}>
          <Text style={styles.name}>{shortDescription}</Text>
          {!!from && !!to && (
            <Text style={textStyles.small}>
              {TR(I18nConstants.TR_OFERTA_DESDE_HASTA_PLACEHOLDER, formatDate(from), formatDate(to))}
            </Text>
          )}
        </View>
      </View>
      <CheckedRowWithButton
        isAdded={isAdded}
        text={TR(I18nConstants.TR_YA_LO_TIENES_APLICADO_EN_TU_CARRITO)}
        textButton={TR(I18nConstants.TR_VER_LOTE)}
        onPress={() => promotionId && navigatePush(EScreenConstants.OFERTA_LOTE_AHORRO_SCREEN, { promotionId })}
        style={styles.check}
      />
    </WarningBox>
  );
}

const styles = StyleSheet.create({
  box: { backgroundColor: AppColors.ORANGE_FFF7EB },
  row: { flexDirection: "row", alignItems: "center", gap: 15 },
  image: { width: 46, height: 46, resizeMode: "contain" },
  texts: { flex: 1, gap: 2 },
  name: { ...textStyles.rowLabel, fontFamily: AppFonts.Nunito_Extra_Bold },
  check: { marginTop: 8 },
});
