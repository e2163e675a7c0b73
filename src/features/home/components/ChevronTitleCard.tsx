/*
 * Shows a picture, up to two lines of text and a chevron in one pressable card. RowWithBigCenter
 * gives the texts the width that the picture and the chevron leave over.
 */
import type { ReactNode } from "react";
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type ViewStyle,
} from "react-native";
import { AppFonts } from "#/ui/theme/AppFonts";
import { textStyles } from "#/ui/theme/textStyles";
import { Chevron } from "#/ui/widgets/Chevron";
import { OBCard } from "#/ui/widgets/OBCard";
import { RowWithBigCenter } from "./LogoHeader";

type Props = {
  image: ImageSourcePropType;
  /**
   * May be a node, but it is placed inside a Text, so it should be a string or nested Text, which
   * then inherits titleStyle.
   */
  title?: ReactNode;
  subTitle?: string;
  titleStyle?: StyleProp<TextStyle>;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A card with a picture that leads somewhere. */
export function ChevronTitleCard({ image, title, subTitle, titleStyle, onPress, style }: Props) {
  // The double negation turns an empty title or subtitle into false. A bare empty string would end
  // up in the row's View, and React Native accepts strings only inside a Text.
  return (
    <OBCard onPress={onPress} style={styles.card} touchableStyle={style}>
      <RowWithBigCenter
        left={<Image source={image} style={styles.picture} />}
        center={
          <>
            {!!title && (
              <Text maxFontSizeMultiplier={1.5} style={[textStyles.sectionTitle, titleStyle]}>
                {title}
              </Text>
            )}
            {!!subTitle && <Text style={styles.subTitle}>{subTitle}</Text>}
          </>
        }
        right={<Chevron />}
      />
    </OBCard>
  );
}

const styles = StyleSheet.create({
  card: { padding: 15 },
  picture: { width: 45, height: 45, resizeMode: "contain" },
  subTitle: { ...textStyles.small, fontFamily: AppFonts.Nunito_Extra_Bold },
});
