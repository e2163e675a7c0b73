import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { useUserAreSomeChequeEarlyToExpire } from "#/features/vouchers/hooks/vouchers";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { Chevron } from "#/ui/widgets/Chevron";
import { Touchable } from "#/ui/widgets/Touchable";
import { RowWithBigCenter } from "./LogoHeader";

type CardProps = {
  icon: ImageSourcePropType;
  title: string;
  subtitle?: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

export function ChevronColorCard({ icon, title, subtitle, onPress, style }: CardProps) {
  return (
    <Touchable onPress={onPress} activeOpacity={0.7} accessibilityRole="link" style={[styles.card, style]}>
      <RowWithBigCenter
        left={<Image source={icon} style={styles.icon} />}
        center={
          <View style={styles.texts}>
            <Text style={styles.title}>{title}</Text>
            {!!subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
          </View>
        }
        right={<Chevron color={AppColors.WHITE_FFF} />}
      />
    </Touchable>
  );
}

/** Reminds of a voucher that is about to expire. */
export function ChequesAdviseCardButton({ style }: { style?: StyleProp<ViewStyle> }) {
  if (!useUserAreSomeChequeEarlyToExpire()) return null;
  return (
    <ChevronColorCard
      icon={AppImages.IC_CAMPAING}
      title={TR(I18nConstants.TR_TINES_UN_CHEQUE_A_PUNTO_DE_CADUCAR)}
      subtitle={TR(I18nConstants.TR_NO_OLVIDES_CANJEARLO)}
      onPress={() => navigate(EScreenConstants.MIS_CHEQUES_SCREEN)}
      style={style}
    />
  );
}

const styles = StyleSheet.create({
  card: {
    minHeight: 65,
    justifyContent: "center",
    padding: 12,
    paddingHorizontal: 17,
    borderRadius: 12,
    backgroundColor: AppColors.ORANGE_EE7128,
  },
  icon: { width: 30, height: 30, resizeMode: "contain", tintColor: AppColors.WHITE_FFF },
  // The title breaks into lines of like length.
  texts: { maxWidth: 220 },
  title: { ...textStyles.rowLabel, color: AppColors.WHITE_FFF },
  subtitle: { ...textStyles.productName, lineHeight: 20, color: AppColors.WHITE_FFF },
});
