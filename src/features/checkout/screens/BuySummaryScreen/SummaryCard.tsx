/*
 * Draws a card with an icon, a title and one control at the end of the header, then an optional
 * text and a list of rows. The same handler serves the card and its header button, while each
 * row's button has its own. The control is either a text button or whatever element the caller
 * passes. Both kinds of text button go through EditButton, which adds the title they belong to for
 * screen readers.
 */
import type { ReactNode } from "react";
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBCard } from "#/ui/widgets/OBCard";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { TextButton } from "#/ui/widgets/TextButton";

/**
 * A row gets its button only with both buttonText and buttonOnPress. With just one of them there
 * is only text.
 */
type Row = { title: string; subTitle?: string; buttonText?: string; buttonOnPress?: () => void };

type Props = {
  /**
   * The number that React Native gives for a bundled picture, not an address.
   */
  image: number;
  /**
   * Also names the whole card for screen readers and ends the label of the header button: the text
   * "Edit" on the card "Payment" is read as "Edit, Payment".
   */
  title: string;
  /** Shows an information icon after the title. */
  onPressInfo?: () => void;
  /**
   * Wins over buttonComponent when both are given. An empty text counts as none, so
   * buttonComponent is drawn then.
   */
  buttonText?: string;
  /** Runs for a press anywhere on the card, not only on the button. */
  onPressButton?: () => void;
  /** Replaces the button, for example by a switch. */
  buttonComponent?: ReactNode;
  centralText?: string;
  /**
   * The title of each row is its React key, so two rows of one card must not share a title.
   */
  bottomSection?: Row[];
  /**
   * Comes after the card's own style, so its values win, for example over the padding of 15.
   */
  style?: StyleProp<ViewStyle>;
};

/** One part of the summary, such as the delivery or the payment. */
export function SummaryCard({
  image,
  title,
  onPressInfo,
  buttonText,
  onPressButton,
  buttonComponent,
  centralText,
  bottomSection,
  style,
}: Props) {
  return (
    <OBCard onPress={onPressButton} accessibilityLabel={title} style={[styles.card, style]}>
      <View style={styles.header}>
        <Image source={image} style={styles.icon} />
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {onPressInfo && (
          <OBTouchableImage source={AppImages.IC_INFO_CIRCLE} onPress={onPressInfo} style={styles.info} />
        )}
        <View style={styles.end}>
          {buttonText ? <EditButton text={buttonText} of={title} onPress={onPressButton} /> : buttonComponent}
        </View>
      </View>
      {!!centralText && <Text style={styles.centralText}>{centralText}</Text>}
      {bottomSection?.map((row) => (
        <View key={row.title} style={styles.row}>
          <View style={styles.texts}>
            <Text style={textStyles.rowLabel}>{row.title}</Text>
            {!!row.subTitle && <Text style={textStyles.small}>{row.subTitle}</Text>}
          </View>
          {row.buttonText && row.buttonOnPress && (
            <EditButton text={row.buttonText} of={row.title} onPress={row.buttonOnPress} />
          )}
        </View>
      ))}
    </OBCard>
  );
}

/** Several of these buttons have the same text. Screen readers also say what each one changes. */
const EditButton = ({ text, of, onPress }: { text: string; of: string; onPress?: () => void }) => (
  <TextButton onPress={onPress} accessibilityLabel={`${text}, ${of}`} textStyle={textStyles.smallTextButton}>
    {text}
  </TextButton>
);

/**
 * The end part grows to fill the header, which keeps the button at the right edge. The title can
 * shrink, so a long one wraps instead of pushing the button out.
 */
const styles = StyleSheet.create({
  card: { padding: 15 },
  header: { minHeight: 30, flexDirection: "row", alignItems: "center" },
  icon: { width: 25, height: 25, resizeMode: "contain", marginRight: 10 },
  title: { ...textStyles.toolbarTitle, flexShrink: 1 },
  info: { width: 16, height: 16, marginLeft: 8, tintColor: AppColors.ORANGE_F8951D },
  end: { flexGrow: 1, alignItems: "flex-end", marginLeft: 8 },
  centralText: { ...textStyles.small, marginTop: 10 },
  row: { flexDirection: "row", alignItems: "center", marginTop: 10 },
  texts: { flex: 1, marginRight: 10 },
});
