import type { ReactNode } from "react";
import {
  type GestureResponderEvent,
  type ImageSourcePropType,
  type ImageStyle,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { goBack } from "#/core/navigation/navigationRef";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppImages } from "#/ui/theme/AppImages";
import { OBTouchableImage } from "./OBTouchableImage";
import { RowStructure } from "./RowStructure";
import { TextButton } from "./TextButton";
import { ToolbarTitle } from "./ToolbarTitle";

type Props = {
  style?: StyleProp<ViewStyle>;
  /** Leaves room for Android's status bar above the title. */
  addAndroidStatusBarSpace?: boolean;
  leftImage?: ImageSourcePropType;
  leftImageStyle?: StyleProp<ImageStyle>;
  /** Takes the place of going back. */
  leftButtonAction?: (event: GestureResponderEvent) => void;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Draws a button right after the title. */
  extraTitleButton?: () => ReactNode;
  rightComponent?: () => ReactNode;
  subTitle?: string;
  /** Keeps the line of the subtitle also when there is none. */
  showSubTitleSpace?: boolean;
  onPressSubtitle?: ((event: GestureResponderEvent) => void) | null;
};

/** The head of the cart, of an order and of a list. */
export function MenuToolbar({
  style,
  addAndroidStatusBarSpace = false,
  leftImage = AppImages.IC_CLOSE,
  leftImageStyle,
  leftButtonAction,
  title,
  titleStyle,
  extraTitleButton,
  rightComponent,
  subTitle,
  showSubTitleSpace = true,
  onPressSubtitle = () => {},
}: Props) {
  const { top } = useSafeAreaInsets();
  const spaceAbove = addAndroidStatusBarSpace && Platform.OS === "android" ? top : 15;
  return (
    <View style={[styles.bar, { paddingTop: spaceAbove }, style]}>
      <RowStructure style={styles.row}>
        <View style={styles.side}>
          <OBTouchableImage
            source={leftImage}
            onPress={leftButtonAction ?? goBack}
            style={[styles.leftImage, leftImage === AppImages.IC_CLOSE && styles.cross, leftImageStyle]}
          />
        </View>
        <View style={[styles.titleArea, !!extraTitleButton && styles.titleWithButton]}>
          <ToolbarTitle title={title} style={[styles.title, titleStyle]} />
          {extraTitleButton?.()}
        </View>
        <View style={[styles.side, styles.right]}>{rightComponent?.()}</View>
      </RowStructure>
      {(!!subTitle || showSubTitleSpace) && (
        <TextButton
          onPress={subTitle ? (onPressSubtitle ?? undefined) : undefined}
          style={styles.subTitle}
          textStyle={styles.subTitleText}
        >
          {subTitle || " "}
        </TextButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { width: "100%", backgroundColor: AppColors.WHITE_FFF },
  row: { minHeight: 30, paddingVertical: 0, paddingHorizontal: 15 },
  side: { minWidth: 44 },
  right: { alignItems: "flex-end" },
  leftImage: { tintColor: AppColors.ORANGE_F8951D },
  cross: { width: 16, height: 16 },
  titleArea: { flex: 1, flexDirection: "row", alignItems: "center", justifyContent: "center" },
  titleWithButton: { justifyContent: "space-between", gap: 10 },
  title: { flexShrink: 1 },
  subTitle: { alignSelf: "center" },
  subTitleText: { fontSize: AppFontSizes.SIZE_14, lineHeight: 19 },
});
