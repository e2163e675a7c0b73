import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { WarningBox } from "#/ui/widgets/WarningBox";

type Props = { title: string; body?: string; icon?: ImageSourcePropType; style?: StyleProp<ViewStyle> };

export function WarningBoxWithBigIcon({ title, body, icon = AppImages.IC_WARNING, style }: Props) {
  return (
    <WarningBox style={[styles.box, style]}>
      <Image source={icon} style={styles.icon} />
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {!!body && <Text style={styles.body}>{body}</Text>}
      </View>
    </WarningBox>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: "row", alignItems: "center", gap: 15 },
  icon: { width: 30, height: 30, resizeMode: "contain" },
  texts: { flex: 1 },
  title: { ...textStyles.cartProductName, color: AppColors.ORANGE_F8951D },
  body: { ...textStyles.small, color: AppColors.TEXT_3A3A41 },
});
