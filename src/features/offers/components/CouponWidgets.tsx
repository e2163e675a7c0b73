/*
 * Draws the pieces that describe one offer: the box with its code or reason, the label with that
 * reason, and the card with its worth. The offer's source decides between the favourites look and
 * the coupon look. For the worth, the formatter's two texts go down through
 * ImageShortDescriptionCard to LeftSectionWithTwoSplitSections, which just places what it is
 * given. Pieces that take an offer draw nothing while it is missing.
 */
import type { ReactNode } from "react";
import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { DateFormats } from "#/core/model/DateFormats";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { BaseCard } from "#/ui/widgets/BaseCard";
import { FittedText } from "#/ui/widgets/FittedText";
import { Touchable } from "#/ui/widgets/Touchable";
import { type CouponEntity, ECouponGroup } from "../model/CouponEntity";
import type { OfferSegmentation } from "../model/OfferSegmentation";
import { CouponEntityFormatter } from "../services/CouponEntityFormatter";
import { SegmentationImageTypeFormatter } from "../services/SegmentationImageTypeFormatter";

/**
 * The offer may be undefined, so a parent can place these components before it has one.
 */
type CouponProps = { offer?: CouponEntity; style?: StyleProp<ViewStyle> };

/** A coupon's short code for the till. For a favourites offer it shows the reason why the member has it instead. */
export function OfferCodeTextBox({ offer, style }: CouponProps) {
  if (!offer) return null;
  // An empty ncorof hides the whole coupon box, the date included: opacity 0 for the eye and
  // aria-hidden for screen readers, while the space stays taken.
  const { source, ncorof, validity } = offer;
  // Just toDate may be missing, validity itself may not. Without a date the text ends after its
  // opening words.
  const until = `${TR(I18nConstants.TR_VALIDO_HASTA_EL)} ${validity.toDate?.format(DateFormats.DD__MM__YYYY) ?? ""}`;
  // This branch doesn't look at ncorof. A favourites offer without a segmentation shows the date
  // alone, because OBSegmentation then draws nothing.
  if (source === ECouponGroup.FAVOURITES) {
    return (
      <View style={[styles.centred, style]}>
        <OBSegmentation product={offer} style={styles.segmentInBox} />
        <Text style={styles.until}>{until}</Text>
      </View>
    );
  }
  // Without a code the box keeps its place.
  return (
    <View style={[styles.codeBox, !ncorof && styles.invisible, style]} aria-hidden={!ncorof}>
      <OneLine style={textStyles.caption}>{TR(I18nConstants.TR_CODIGO_CUPON)}</OneLine>
      <OneLine style={styles.code}>{ncorof || " "}</OneLine>
      <OneLine style={textStyles.caption}>{until}</OneLine>
    </View>
  );
}

/** Tells why a member has an offer, and explains it when pressed. */
export function OBSegmentation({
  product,
  style,
}: {
  /**
   * Asks for no more than the segmentation, so other objects than a CouponEntity can be passed
   * too.
   */
  product: { segmentation?: OfferSegmentation };
  style?: StyleProp<ViewStyle>;
}) {
  const { segmentation } = product;
  if (!segmentation) return null;
  // The label is at least 22 high and hitSlop adds 11 on each side, so it reacts to touches over a
  // height of 44.
  return (
    <Touchable
      onPress={() => navigate(EModalConstants.SEGMENTATION_GROUP_INFO_MODAL, { segmType: segmentation })}
      accessibilityLabel={segmentation.title}
      hitSlop={11}
      style={[styles.segment, style]}
    >
      <Text allowFontScaling={false} style={[styles.segmentTitle, { backgroundColor: segmentation.color }]}>
        {segmentation.title}
      </Text>
      <Image source={SegmentationImageTypeFormatter.getImage(segmentation.imageType)} style={styles.segmentPicture} />
    </Touchable>
  );
}

function iconOf({ source, worker }: CouponEntity) {
  // The source is checked before the worker, so a favourites offer keeps its pink star even if a
  // worker is set. Among the other coupons, orange marks those with a worker.
  if (source === ECouponGroup.FAVOURITES) return AppImages.IC_PINK_STAR;
  return worker ? AppImages.IC_PERCENTAGE_ORANGE : AppImages.IC_PERCENTAGE_BLUE;
}

/** What a coupon is worth. */
export function OfferShortDescription({ offer, style }: CouponProps) {
  if (!offer) return null;
  // Either text can be empty, and its line is then left out further down.
  const { label, value } = CouponEntityFormatter.getCouponDiscountDescription(offer);
  const isFavourite = offer.source === ECouponGroup.FAVOURITES;
  // The caller's style comes last and can override the flat look and the background. With both
  // texts present, the spread style moves the label to the top of the column and the value to its
  // bottom.
  return (
    <ImageShortDescriptionCard
      icon={iconOf(offer)}
      title={label}
      subtitle={value}
      style={[styles.flat, { backgroundColor: isFavourite ? AppColors.PINK_FCEDF4 : AppColors.BLUE_E5FBFF }, style]}
      rightSectionStyle={!!label && !!value && styles.spread}
    />
  );
}

type ShortDescriptionProps = {
  icon: ImageSourcePropType;
  /**
   * An empty string counts as left out, here and for the subtitle: the double negation makes it
   * false and no line is drawn.
   */
  title?: string;
  subtitle?: string;
  style?: StyleProp<ViewStyle>;
  /** The style of the column with the texts. */
  rightSectionStyle?: StyleProp<ViewStyle>;
  /**
   * Styles the row inside the card, whereas style goes to the card itself.
   */
  internalCardStyle?: StyleProp<ViewStyle>;
};

/** A card with an icon and two short lines. */
export function ImageShortDescriptionCard({
  icon,
  title,
  subtitle,
  style,
  rightSectionStyle,
  internalCardStyle,
}: ShortDescriptionProps) {
  return (
    <BaseCard style={style}>
      <LeftSectionWithTwoSplitSections
        leftSection={<Image source={icon} style={styles.icon} />}
        rightUpSection={!!title && <OneLine style={textStyles.rowLabel}>{title}</OneLine>}
        rightBottomSection={!!subtitle && <OneLine style={styles.worth}>{subtitle}</OneLine>}
        rightSectionStyle={rightSectionStyle}
        style={internalCardStyle}
      />
    </BaseCard>
  );
}

type SectionsProps = {
  leftSection: ReactNode;
  /**
   * May be false, as may the lower section. The column keeps its minimum height of 50, the same as
   * the icon's, so the row doesn't shrink.
   */
  rightUpSection: ReactNode;
  rightBottomSection: ReactNode;
  rightSectionStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

export function LeftSectionWithTwoSplitSections({
  leftSection,
  rightUpSection,
  rightBottomSection,
  rightSectionStyle,
  style,
}: SectionsProps) {
  return (
    <View style={[styles.row, style]}>
      {leftSection}
      <View style={[styles.texts, rightSectionStyle]}>
        {rightUpSection}
        {rightBottomSection}
      </View>
    </View>
  );
}

/** Shrinks to its place, which is half as wide as the screen. */
const OneLine = ({ style, children }: { style: object; children: string }) => (
  <FittedText style={style} minimumFontScale={0.6}>
    {children}
  </FittedText>
);

/**
 * In a segment the picture is 22 wide and lies over the start of the coloured title. The title
 * begins at 11, half the picture's width, and its text 14 further on, at 25, which leaves 3
 * between picture and text. Change these numbers together. The title ignores the system's font
 * scale, so they hold for large text as well.
 */
const styles = StyleSheet.create({
  centred: { alignItems: "center", justifyContent: "center", gap: 8 },
  segmentInBox: { alignSelf: "center" },
  until: { ...textStyles.caption, textAlign: "center" },
  codeBox: {
    alignItems: "center",
    justifyContent: "center",
    padding: 8,
    borderWidth: 1,
    borderColor: AppColors.ORANGE_F8951D,
    borderRadius: 12,
  },
  invisible: { opacity: 0 },
  code: { ...textStyles.price, lineHeight: 26 },
  segment: { alignSelf: "flex-start", justifyContent: "center", minHeight: 22, paddingLeft: 11 },
  segmentTitle: {
    paddingLeft: 14,
    paddingRight: 8,
    overflow: "hidden",
    borderRadius: 6.7,
    fontFamily: AppFonts.Nunito_Bold,
    fontSize: AppFontSizes.SIZE_11,
    lineHeight: 18,
    color: AppColors.WHITE_FFF,
    includeFontPadding: false,
  },
  segmentPicture: { position: "absolute", left: 0, width: 22, height: 22, resizeMode: "contain" },
  flat: { padding: 10, boxShadow: "none", elevation: 0, shadowOpacity: 0 },
  spread: { justifyContent: "space-between" },
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  icon: { width: 50, height: 50, resizeMode: "contain" },
  texts: { flex: 1, minHeight: 50 },
  worth: textStyles.pageHeading,
});
