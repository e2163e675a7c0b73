import type { ReactNode } from "react";
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { goBack } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { textStyles } from "#/ui/theme/textStyles";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { RoundedButton } from "#/ui/widgets/RoundedButton";
import { TextButton } from "#/ui/widgets/TextButton";

type Props = {
  image: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  removeBackButton?: boolean;
  backButtonInRightPosition?: boolean;
  backButtonStyle?: StyleProp<ViewStyle>;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  body?: ReactNode;
  acceptText?: string;
  onPressAccept?: () => void;
  cancelText?: string | null;
  /** Runs for the cancel button and for the cross. */
  onPressCancel?: () => void;
  footerStyle?: StyleProp<ViewStyle>;
};

/** A cover picture, a text and two buttons one above the other. They fill the parent that holds them. */
export function BigImageTextSectionAndButtonsTemplate({
  onPressCancel = goBack,
  backButtonInRightPosition,
  ...props
}: Props) {
  return (
    <>
      <Image source={props.image} style={[styles.cover, props.imageStyle]} />
      {!props.removeBackButton && (
        <View style={styles.coverEnd}>
          <OBTouchableImage
            onPress={() => onPressCancel()}
            style={styles.crossIcon}
            touchableStyle={[
              styles.cross,
              backButtonInRightPosition ? styles.atRight : styles.atLeft,
              props.backButtonStyle,
            ]}
          />
        </View>
      )}
      <View style={styles.section}>
        <Text accessibilityRole="header" style={[styles.title, props.titleStyle]}>
          {props.title}
        </Text>
        {props.body}
      </View>
      <View style={[styles.footer, props.footerStyle]}>
        <RoundedButton
          text={props.acceptText}
          onPress={props.onPressAccept}
          style={styles.accept}
          textStyle={styles.acceptText}
        />
        <TextButton onPress={() => onPressCancel()}>{props.cancelText ?? TR(I18nConstants.TR_CANCELAR)}</TextButton>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  cover: { width: "100%", height: "30%", resizeMode: "cover" },
  // Without height: the cross keeps its distance from the cover's lower edge, however high that is.
  coverEnd: { height: 0, zIndex: 1 },
  cross: { position: "absolute", top: -200 },
  atLeft: { left: 25 },
  atRight: { right: 20 },
  crossIcon: { width: 15, height: 15 },
  section: {
    flexGrow: 1,
    flexShrink: 1,
    alignItems: "center",
    paddingHorizontal: 20,
    paddingTop: 10,
    paddingBottom: 20,
  },
  title: { ...textStyles.sectionTitle, color: AppColors.BLACK_000, textAlign: "center" },
  footer: { alignItems: "center", paddingBottom: 40 },
  accept: { width: "80%", marginBottom: 20, backgroundColor: AppColors.TEXT_F8951D },
  acceptText: {
    textAlign: "center",
    fontFamily: AppFonts.Nunito_Extra_Bold,
    fontSize: AppFontSizes.SIZE_16,
    color: AppColors.WHITE_FFF,
  },
});
