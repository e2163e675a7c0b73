import type { ReactNode } from "react";
import { type ImageSourcePropType, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { useLines } from "#/ui/layout/useLines";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { textStyles } from "#/ui/theme/textStyles";
import { BaseCard } from "#/ui/widgets/BaseCard";
import { FittedText } from "#/ui/widgets/FittedText";
import { OBImage } from "#/ui/widgets/OBImage";
import { RoundedButton } from "#/ui/widgets/RoundedButton";

/** A short line over a bold one. */
export function BoldTextWhitLabel({
  label,
  text,
  style,
}: {
  label: string;
  text: string;
  style?: StyleProp<ViewStyle>;
}) {
  return (
    <View style={[styles.lines, style]}>
      <FittedText style={styles.label}>{label}</FittedText>
      <FittedText style={styles.text}>{text}</FittedText>
    </View>
  );
}

type SectionsProps = {
  leftSection?: ReactNode;
  titleSection?: ReactNode;
  titleExtraSection?: ReactNode;
  subtitleSection?: ReactNode;
  bottomFirstSection?: ReactNode;
  bottomSecondSection?: ReactNode;
  bottomThirdSection?: ReactNode;
};

export function BigSectionWithRightPanelSection(sections: SectionsProps) {
  return (
    <View style={styles.row}>
      <View>{sections.leftSection}</View>
      <View style={styles.panel}>
        <View style={styles.titleRow}>
          {sections.titleSection}
          {sections.titleExtraSection}
        </View>
        {sections.subtitleSection}
        <View style={styles.bottomRow}>
          <View style={styles.first}>{sections.bottomFirstSection}</View>
          {sections.bottomSecondSection}
          <View style={styles.third}>{sections.bottomThirdSection}</View>
        </View>
      </View>
    </View>
  );
}

type Props = {
  /** Without it the card takes no presses. */
  onPress?: () => void;
  isLoading?: boolean;
  image?: ImageSourcePropType;
  /** Lies over the upper edge of the picture. */
  topAbsoluteView?: ReactNode;
  /** Stands beside the title. */
  titleButton?: ReactNode;
  title: string;
  subtitle?: string;
  bottomFirstSection?: ReactNode;
  bottomSecondSection?: ReactNode;
  /** "Ver" unless given. */
  bottomThirdSection?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** An offer in a list: its picture, its name, what it is worth and what can be done with it. */
export function OfferDescriptionCard(props: Props) {
  const { onPress, isLoading, image, title, subtitle, bottomThirdSection, style } = props;
  const titleLines = useLines(4);
  const subtitleLines = useLines(2);
  return (
    <BaseCard onPress={onPress} loading={isLoading} accessibilityLabel={title} style={style}>
      <BigSectionWithRightPanelSection
        leftSection={
          <>
            <OBImage source={image} resizeMode="contain" style={styles.picture} />
            <View style={styles.overPicture}>{props.topAbsoluteView}</View>
          </>
        }
        titleSection={
          <Text style={styles.title} numberOfLines={titleLines} maxFontSizeMultiplier={1.5}>
            {title}
          </Text>
        }
        titleExtraSection={props.titleButton}
        subtitleSection={
          !!subtitle && (
            <Text style={styles.subtitle} numberOfLines={subtitleLines}>
              {subtitle}
            </Text>
          )
        }
        bottomFirstSection={props.bottomFirstSection}
        bottomSecondSection={props.bottomSecondSection}
        bottomThirdSection={
          bottomThirdSection ?? (
            <RoundedButton
              text={TR(I18nConstants.TR_VER)}
              onPress={onPress}
              style={styles.button}
              textStyle={textStyles.button}
            />
          )
        }
      />
    </BaseCard>
  );
}

const styles = StyleSheet.create({
  lines: { alignItems: "center" },
  label: { ...textStyles.small, color: AppColors.TEXT_3A3A41, textAlign: "center" },
  text: { ...textStyles.rowLabel, fontFamily: AppFonts.Nunito_Extra_Bold, textAlign: "center" },
  row: { flexDirection: "row", gap: 12 },
  panel: { flex: 1 },
  titleRow: { flexDirection: "row", gap: 15 },
  bottomRow: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    rowGap: 5,
    marginTop: "auto",
  },
  first: { flexShrink: 1 },
  // On narrow phones it goes below, where a quantity has room between its buttons.
  third: { flex: 1, minWidth: 112, alignItems: "flex-end" },
  picture: { width: AppFontSizes.SIZE_IMAGE_ICON, height: 120 },
  overPicture: { position: "absolute", top: 0, left: 0, right: 0 },
  title: { ...textStyles.rowLabel, flex: 1, minWidth: 0 },
  subtitle: { ...textStyles.small, color: AppColors.TEXT_9997A2 },
  button: { minWidth: 70, backgroundColor: AppColors.ORANGE_F8951D },
});
