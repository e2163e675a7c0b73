import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
} from "react-native";
import { HtmlText } from "#/ui/text/HtmlText";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";

export type ModalHeaderProps = {
  image?: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** May carry line breaks and a few marks such as bold. */
  body?: string;
};

/** Picture, title and text at the top of a modal's card; what is not given takes no room. */
export function ModalHeader({ image, imageStyle, title, titleStyle, body }: ModalHeaderProps) {
  return (
    <>
      {!!image && <Image source={image} style={[styles.image, imageStyle]} />}
      {!!title && (
        <Text accessibilityRole="header" style={[styles.title, !image && styles.firstTitle, titleStyle]}>
          {title}
        </Text>
      )}
      {!!body && <HtmlText html={body} style={[styles.body, !image && !title && styles.firstBody]} />}
    </>
  );
}

const styles = StyleSheet.create({
  image: { width: 70, height: 70, alignSelf: "center", resizeMode: "contain", marginBottom: 15 },
  title: { textAlign: "center", ...textStyles.sectionTitle, color: AppColors.TEXT_4C4B55, marginBottom: 30 },
  firstTitle: { marginTop: 15 },
  // Clear of the modal's cross, which leaves room for a title alone.
  firstBody: { marginTop: 20 },
  body: { textAlign: "center", ...textStyles.body, color: AppColors.TEXT_4C4B55, marginBottom: 30 },
});
