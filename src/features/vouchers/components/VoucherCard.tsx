import type { ReactNode } from "react";
import { StyleSheet, Text, View } from "react-native";
import { StringUtils } from "#/ui/format/StringUtils";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { TourStep } from "#/ui/tour/TourStep";
import { OBCard } from "#/ui/widgets/OBCard";
import { TintedImage } from "#/ui/widgets/TintedImage";
import { Touchable } from "#/ui/widgets/Touchable";

type Props = {
  /** The large amount. */
  title: string;
  subTitle?: ReactNode;
  description?: string;
  leftValue: string;
  leftDescription: string;
  rightValue: string;
  rightDescription: string;
  /** For a voucher that is spent. */
  altColor?: boolean;
  /** Opens the details of the right part. */
  onPress?: () => void;
  extraFooterView?: () => ReactNode;
};

/** A voucher's amount and the two parts that make it. */
export function VoucherCard({
  title,
  subTitle,
  description,
  leftValue,
  leftDescription,
  rightValue,
  rightDescription,
  altColor = false,
  onPress,
  extraFooterView,
}: Props) {
  const amountColor = altColor ? AppColors.GREY_3A3A41_A40 : AppColors.ORANGE_F8951D;
  const grey = altColor && { color: AppColors.GREY_3A3A41_A40 };
  return (
    <OBCard style={styles.card}>
      <TourStep order={1} textKey="TR_EL_IMPORTE_QUE_LLEVAS_ACUMULADO">
        <Text allowFontScaling={false} style={[textStyles.voucherAmount, { color: amountColor }]}>
          {title}
        </Text>
      </TourStep>
      {!!subTitle && <Text style={[styles.subTitle, grey]}>{subTitle}</Text>}
      <View style={styles.line} />
      {!!description && (
        <TourStep order={2} textKey="TR_EL_PORCENTAJE_DESCUENTO_QUE_SE_APLICA_EN_TUS_COMPRAS">
          <Text style={styles.description}>{description}</Text>
        </TourStep>
      )}
      <View style={styles.parts}>
        <TourStep order={4} textKey="TR_EL_IMPORTE_ACUMULADO_POR_LAS_COMPRAS_DEL_MES" style={styles.part}>
          <Part value={leftValue} description={leftDescription} color={amountColor} />
        </TourStep>
        <TintedImage source={AppImages.IC_PLUS} style={[styles.plus, { tintColor: amountColor }]} />
        <TourStep
          order={3}
          textKey="TR_EL_IMPORTE_ACUMULADO_POR_LAS_COMPRAS_DE_PRODUCTOS_RIVIRO_DEDUV_Y_MIS_FAVORITOS"
          style={styles.part}
        >
          {onPress ? (
            <Touchable accessibilityRole="link" onPress={onPress} hitSlop={DETAILS_SLOP}>
              <Part value={rightValue} description={rightDescription} color={amountColor} />
              <TintedImage
                source={AppImages.IC_CHEVRON_RIGHT}
                style={[styles.chevron, altColor && { tintColor: AppColors.GREY_3A3A41_A40 }]}
              />
            </Touchable>
          ) : (
            <Part value={rightValue} description={rightDescription} color={amountColor} />
          )}
        </TourStep>
      </View>
      {extraFooterView && <View style={styles.footer}>{extraFooterView()}</View>}
    </OBCard>
  );
}

const DETAILS_SLOP = { top: 10, bottom: 10, left: 20, right: 10 };

const Part = ({ value, description, color }: { value: string; description: string; color: string }) => (
  <>
    <Text allowFontScaling={false} style={[styles.value, { color }]}>
      {value}
    </Text>
    {/* Its longest word has room up to this size. */}
    <Text maxFontSizeMultiplier={1.5} style={styles.label}>
      {StringUtils.keepAmountsWhole(description)}
    </Text>
  </>
);

const styles = StyleSheet.create({
  card: { alignItems: "center", padding: 15 },
  subTitle: { ...textStyles.body, textAlign: "center" },
  line: { width: "60%", height: 1, marginVertical: 15, backgroundColor: AppColors.GREY_C6C6C6 },
  description: { ...textStyles.rowLabel, marginBottom: 10, color: AppColors.ORANGE_F8951D, textAlign: "center" },
  parts: { width: "85%", flexDirection: "row", justifyContent: "space-between", gap: 10 },
  part: { flex: 1 },
  value: { ...textStyles.price, textAlign: "center" },
  label: { ...textStyles.small, textAlign: "center" },
  plus: { width: 14, height: 14, alignSelf: "center", resizeMode: "contain" },
  chevron: {
    position: "absolute",
    top: 18,
    right: -12,
    width: 9,
    height: 16,
    resizeMode: "contain",
    tintColor: AppColors.GREY_8E8E9A,
  },
  footer: { width: "100%", alignItems: "center" },
});
