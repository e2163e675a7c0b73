/*
 * Lays out a compact card in two rows and leaves the press and the loading state to BaseCard. The
 * title faces a chevron in the upper row, and the icon faces whatever the caller passes as
 * rightBottom in the lower one. Anything in bottomView follows after both rows, and the card's
 * space-between spreads the parts when the caller's style gives it more height.
 */
import type { ReactNode } from "react";
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type ViewStyle,
} from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { BaseCard } from "#/ui/widgets/BaseCard";
import { FourElementsInRow } from "#/ui/widgets/FourElementsInRow";

type Props = {
  title: string;
  icon: ImageSourcePropType;
  /**
   * Merged after the default icon style, so a caller can change one dimension and keep the rest.
   */
  styleIcon?: StyleProp<ImageStyle>;
  rightBottom?: ReactNode;
  /** Below title and icon. */
  bottomView?: ReactNode;
  isLoading?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A small card with a title, an icon and what is worth knowing at once. */
export function ChevronBoxCart({ title, icon, styleIcon, rightBottom, bottomView, isLoading, onPress, style }: Props) {
  return (
    <BaseCard onPress={onPress} loading={isLoading} style={[styles.card, style]}>
      <FourElementsInRow
        leftUp={<Text style={styles.title}>{title}</Text>}
        rightUp={<Image source={AppImages.IC_CHEVRON_RIGHT} style={styles.chevron} />}
        leftBottom={<Image source={icon} style={[styles.icon, styleIcon]} />}
        rightBottom={rightBottom}
        style={styles.rows}
      />
      {bottomView}
    </BaseCard>
  );
}

/**
 * With "contain", a picture keeps its proportions inside its box: a square icon in the 50 by 30
 * box is drawn 30 by 30.
 */
const styles = StyleSheet.create({
  card: { padding: 12, justifyContent: "space-between" },
  rows: { gap: 10 },
  title: { ...textStyles.cartProductName, lineHeight: 19 },
  chevron: {
    width: 16,
    height: 16,
    marginTop: 1,
    alignSelf: "flex-start",
    resizeMode: "contain",
    tintColor: AppColors.GREY_8E8E9A,
  },
  icon: { width: 50, height: 30, resizeMode: "contain" },
});
