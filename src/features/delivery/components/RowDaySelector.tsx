import { useEffect, useRef, useState } from "react";
import { Animated, Image, ScrollView, StyleSheet, Text, View } from "react-native";
import { dayjs } from "#/core/model/dayjs";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { StringUtils } from "#/ui/format/StringUtils";
import { useAppSize } from "#/ui/layout/useAppSize";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { Touchable } from "#/ui/widgets/Touchable";
import { isToday } from "../model/DeliverySchedule";

const DAYS_IN_VIEW = 6;
const LARGEST_TEXT = 1.5;

type Props = { days: string[]; selectedDay: number; onSelectDay: (index: number) => void };

const nameOf = (day: string) =>
  isToday(day)
    ? TR(I18nConstants.TR_HOY)
    : StringUtils.capitalizeFirstLetter(dayjs.utc(day).format("ddd").replace(".", ""));

/** A strip of days, six in view, with the selected one in the middle where that is possible. */
export function RowDaySelector({ days, selectedDay, onSelectDay }: Props) {
  const { width } = useAppSize();
  const dayWidth = width / DAYS_IN_VIEW;
  const strip = useRef<ScrollView>(null);
  const [offset, setOffset] = useState(0);

  useEffect(() => {
    strip.current?.scrollTo({ x: Math.max(0, (selectedDay + 0.5) * dayWidth - width / 2) });
  }, [selectedDay, dayWidth, width]);

  if (days.length === 0) return null;
  const isAtStart = offset < dayWidth / 2;
  const isAtEnd = offset + width > (days.length - 0.5) * dayWidth;
  return (
    <View style={styles.strip}>
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => setOffset(nativeEvent.contentOffset.x)}
      >
        {days.map((day, index) => {
          const isSelected = index === selectedDay;
          const color = isSelected && styles.selected;
          return (
            <Touchable
              key={day}
              accessibilityRole="radio"
              aria-checked={isSelected}
              accessibilityLabel={dayjs.utc(day).format("dddd D [de] MMMM")}
              onPress={() => onSelectDay(index)}
              style={[styles.day, { width: dayWidth }]}
            >
              <Text maxFontSizeMultiplier={LARGEST_TEXT} style={[styles.figure, color]}>
                {dayjs.utc(day).format("D")}
              </Text>
              <Text maxFontSizeMultiplier={LARGEST_TEXT} style={[styles.weekday, color]}>
                {nameOf(day)}
              </Text>
              <View style={[styles.bar, isSelected && styles.selectedBar]} />
            </Touchable>
          );
        })}
      </ScrollView>
      <Chevron side="left" isShown={!isAtStart} onPress={() => onSelectDay(Math.max(0, selectedDay - 1))} />
      <Chevron
        side="right"
        isShown={!isAtEnd}
        onPress={() => onSelectDay(Math.min(days.length - 1, selectedDay + 1))}
      />
    </View>
  );
}

type ChevronProps = { side: "left" | "right"; isShown: boolean; onPress: () => void };

/**
 * Lies over an end of the strip while more days follow there. Screen readers do not need it: they read out the days.
 */
function Chevron({ side, isShown, onPress }: ChevronProps) {
  const [opacity] = useState(() => new Animated.Value(isShown ? 1 : 0));
  useEffect(() => {
    const fade = { toValue: isShown ? 1 : 0, duration: isShown ? 200 : 500, useNativeDriver: true };
    Animated.timing(opacity, fade).start();
  }, [isShown, opacity]);
  return (
    <Animated.View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[styles.chevron, { [side]: 0, opacity, pointerEvents: isShown ? "auto" : "none" }]}
    >
      <Touchable onPress={onPress} tabIndex={-1} hitSlop={{ top: 10, bottom: 10 }} style={styles.chevronButton}>
        <Image source={AppImages.IC_CHEVRON_RIGHT} style={[styles.chevronImage, side === "left" && styles.mirrored]} />
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  strip: { borderBottomWidth: 1, borderColor: AppColors.WHITE_F1F1F1 },
  day: { alignItems: "center", paddingTop: 15, paddingBottom: 14, outlineOffset: -2 },
  figure: {
    fontFamily: AppFonts.Nunito_Extra_Bold,
    fontSize: AppFontSizes.SIZE_22,
    lineHeight: 28,
    color: AppColors.TEXT_3A3A41,
    includeFontPadding: false,
  },
  weekday: {
    fontFamily: AppFonts.Nunito_Bold,
    fontSize: AppFontSizes.SIZE_14,
    lineHeight: 19,
    color: AppColors.TEXT_3A3A41,
    includeFontPadding: false,
  },
  selected: { color: AppColors.TEXT_F8951D },
  bar: { width: 36, height: 4, marginTop: 6, borderRadius: 2 },
  selectedBar: { backgroundColor: AppColors.ORANGE_F8951D },
  chevron: {
    position: "absolute",
    // The same height as the texts between the two.
    top: 15,
    bottom: 24,
    justifyContent: "center",
    backgroundColor: AppColors.WHITE_FFF,
  },
  chevronButton: { width: 24, flex: 1, alignItems: "center", justifyContent: "center" },
  chevronImage: { width: 18, height: 18, resizeMode: "contain", tintColor: AppColors.ORANGE_F8951D },
  mirrored: { transform: [{ scaleX: -1 }] },
});
