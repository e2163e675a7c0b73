/*
 * Draws a month as a grid of days in a modal and lets the member choose one day between two
 * limits. Two states drive it: the chosen day and the month on view, which move independently, so
 * paging through months doesn't alter the choice. A tap on a day just marks it, and the caller
 * hears of it when the confirm button is pressed. The cancel button, a tap beside the card and the
 * system's back action all end in onCancel. Closing is up to the caller, as the calendar doesn't
 * hide itself.
 */
import { useState } from "react";
import { type ImageStyle, Modal, Pressable, StyleSheet, Text, View } from "react-native";
import { type Dayjs, dayjs } from "#/core/model/dayjs";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { useClosedByBack } from "#/ui/layout/useClosedByBack";
import { TwoButtonsSelectionRow } from "#/ui/modals/TwoButtonsSelectionRow";
import { LiveText } from "#/ui/text/LiveText";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { TintedImage } from "#/ui/widgets/TintedImage";
import { Touchable } from "#/ui/widgets/Touchable";

const WEEK = 7;
/** In percent, a little less than a seventh: phones round, and the seventh day would go to the next line. */
const DAY_WIDTH = 14.28;
/** A Monday, to take the names of the weekdays from. */
const FIRST_DAY = "2024-01-01";

/**
 * The part of the props that the fields around the calendar pass through. Both limits can be
 * chosen themselves, and their time of day doesn't matter for the grid.
 */
export type DatePickerProps = {
  minimumDate: Dayjs;
  maximumDate: Dayjs;
  /** The day chosen at first, or the nearest one that can be chosen. */
  date: Dayjs;
  cancelText: string;
  confirmText: string;
  /**
   * Gets the chosen day. Its time of day isn't fixed: a tapped day starts at midnight, while an
   * untouched first choice keeps the time it came with. A caller that needs whole days must round
   * it.
   */
  onConfirm: (date: Dayjs) => void;
};

type Props = DatePickerProps & { title: string; onCancel: () => void };

/** A calendar above the screen. */
export function DatePicker({
  minimumDate,
  maximumDate,
  date,
  title,
  cancelText,
  confirmText,
  onConfirm,
  onCancel,
}: Props) {
  // Computed on the first render alone, so later changes of date have no effect on an open
  // calendar. The wrapper gives each opening a new key, and so a fresh state. A date outside the
  // limits moves to the nearer one: with a maximum of 10 May, 12 May becomes 10 May.
  const [chosen, setChosen] = useState(() => {
    if (date.isAfter(maximumDate)) return maximumDate;
    return date.isBefore(minimumDate) ? minimumDate : date;
  });
  // Kept at the first of the month, because the count of empty places below takes its weekday.
  const [month, setMonth] = useState(() => chosen.startOf("month"));
  useClosedByBack(onCancel);
  // Compares whole days. With a minimum of 3 May at 15:00, 3 May itself can still be chosen,
  // though its place in the grid stands for midnight.
  const isOff = (day: Dayjs) => day.isBefore(minimumDate, "day") || day.isAfter(maximumDate, "day");
  // Places before the first day in a week that begins on Monday. Day.js counts from Sunday as 0,
  // so the value is shifted: a Monday gives (1 + 6) % 7 = 0, a Wednesday (3 + 6) % 7 = 2 and a
  // Sunday (0 + 6) % 7 = 6.
  const emptyPlaces = (month.day() + WEEK - 1) % WEEK;

  return (
    <Modal transparent animationType="fade" statusBarTranslucent navigationBarTranslucent onRequestClose={onCancel}>
      <View style={styles.dim}>
        <View style={styles.card}>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <View style={styles.head}>
            <MonthButton
              name={TR(I18nConstants.TR_ANTERIOR)}
              isOff={!month.isAfter(minimumDate, "month")}
              onPress={() => setMonth(month.subtract(1, "month"))}
              style={styles.turned}
            />
            <LiveText style={textStyles.rowLabel}>{month.format("MMMM YYYY")}</LiveText>
            <MonthButton
              name={TR(I18nConstants.TR_SIGUIENTE)}
              isOff={!month.isBefore(maximumDate, "month")}
              onPress={() => setMonth(month.add(1, "month"))}
            />
          </View>
          <View style={styles.days}>
            {Array.from({ length: WEEK }, (_, index) => dayjs(FIRST_DAY).add(index, "day")).map((day) => (
              <Text key={day.day()} aria-hidden allowFontScaling={false} style={[styles.place, styles.weekday]}>
                {day.format("dd")}
              </Text>
            ))}
            {emptyPlaces > 0 && <View style={{ width: `${DAY_WIDTH * emptyPlaces}%` }} />}
            {Array.from({ length: month.daysInMonth() }, (_, index) => month.date(index + 1)).map((day) => {
              // No day is marked while another month than that of the choice is on view.
              const isChosen = day.isSame(chosen, "day");
              return (
                <Touchable
                  key={day.date()}
                  disabled={isOff(day)}
                  onPress={() => setChosen(day)}
                  accessibilityRole="radio"
                  aria-checked={isChosen}
                  accessibilityLabel={day.format("dddd D MMMM")}
                  style={styles.place}
                >
                  <Text
                    allowFontScaling={false}
                    style={[styles.day, isOff(day) && styles.off, isChosen && styles.chosen]}
                  >
                    {day.date()}
                  </Text>
                </Touchable>
              );
            })}
          </View>
          <TwoButtonsSelectionRow
            textButtonLeft={cancelText}
            onPressButtonLeft={onCancel}
            textButtonRight={confirmText}
            onPressButtonRight={() => onConfirm(chosen)}
          />
        </View>
        {/* After the card, so that the keyboard and screen readers begin with it. */}
        <Pressable style={StyleSheet.absoluteFill} onPress={onCancel} aria-hidden tabIndex={-1} />
      </View>
    </Modal>
  );
}

/**
 * The style is applied to the picture, not to the area that is touched.
 */
type MonthButtonProps = { name: string; isOff: boolean; onPress: () => void; style?: ImageStyle };

/**
 * Both directions share one picture, and the button for the previous month turns it by half a
 * circle through style. The grey tint comes last in the list so that it wins over the orange one.
 */
const MonthButton = ({ name, isOff, onPress, style }: MonthButtonProps) => (
  <Touchable onPress={onPress} disabled={isOff} accessibilityLabel={name} style={styles.monthButton}>
    <TintedImage source={AppImages.IC_CHEVRON_RIGHT} style={[styles.chevron, style, isOff && styles.offChevron]} />
  </Touchable>
);

/**
 * The card needs its zIndex because the pressable layer comes after it and would otherwise lie on
 * top and take its touches. Seven places of 14.28 percent make 99.96, which just fits a row. A
 * day's radius is half its width and line height, so the chosen one appears as a circle.
 */
const styles = StyleSheet.create({
  dim: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    padding: 20,
    backgroundColor: AppColors.COLOR_BACKGROUND_APP_DIALOG_MODAL,
  },
  card: {
    width: "100%",
    maxWidth: 350,
    zIndex: 1,
    padding: 20,
    paddingHorizontal: 15,
    borderRadius: 15,
    backgroundColor: AppColors.WHITE_FFF,
  },
  title: { ...textStyles.sectionTitle, textAlign: "center" },
  head: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", marginVertical: 10 },
  monthButton: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
  chevron: { width: 10, height: 18, resizeMode: "contain", tintColor: AppColors.ORANGE_F8951D },
  turned: { transform: [{ rotate: "180deg" }] },
  offChevron: { tintColor: AppColors.GREY_C6C6C6 },
  days: { flexDirection: "row", flexWrap: "wrap", marginBottom: 20 },
  place: { width: `${DAY_WIDTH}%`, minHeight: 44, alignItems: "center", justifyContent: "center" },
  weekday: { ...textStyles.small, minHeight: 24, textAlign: "center" },
  day: {
    ...textStyles.rowLabel,
    width: 36,
    lineHeight: 36,
    borderRadius: 18,
    textAlign: "center",
    overflow: "hidden",
  },
  off: { color: AppColors.GREY_C6C6C6 },
  chosen: { color: AppColors.WHITE_FFF, backgroundColor: AppColors.ORANGE_F8951D },
});
