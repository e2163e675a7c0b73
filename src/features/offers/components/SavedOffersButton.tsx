import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { useIsUserLogged } from "#/core/state/isUserLogged";
import { useNfcData } from "#/core/state/useNfcData";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { Touchable } from "#/ui/widgets/Touchable";
import { useUserSavedOffers } from "../hooks/coupons";

type Props = { disable?: boolean; style?: StyleProp<ViewStyle> };

/** Leads to the coupons saved for the till, and counts them. Devices with NFC save vouchers instead. */
export function SavedOffersButton({ disable, style }: Props) {
  const isLogged = useIsUserLogged();
  const { supportsNFC } = useNfcData();
  const count = useUserSavedOffers().length;
  if (!isLogged || disable || supportsNFC) return null;
  const name = TR(I18nConstants.TR_DESCUENTOS_GUARDADOS);
  return (
    <Touchable
      onPress={() => navigate(EScreenConstants.DESCUENTOS_GUARDADOS_SCREEN)}
      hitSlop={10}
      accessibilityLabel={count ? `${name}, ${count}` : name}
      style={[styles.button, style]}
    >
      <Image source={AppImages.IC_MIS_CUPONES_ORANGE} style={styles.icon} />
      {count > 0 && (
        <View style={styles.badge}>
          <Text style={styles.count} allowFontScaling={false}>
            {count}
          </Text>
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { width: 24, height: 24 },
  icon: { width: 24, height: 24, resizeMode: "contain" },
  badge: {
    position: "absolute",
    top: -8,
    right: -10,
    minWidth: 24,
    height: 24,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 12,
    borderWidth: 2,
    borderColor: AppColors.WHITE_FFF,
    backgroundColor: AppColors.ORANGE_EE7128,
  },
  count: { ...textStyles.badgeFigure, fontSize: 13 },
});
