import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { Touchable } from "#/ui/widgets/Touchable";
import { WarningBoxWithTitle } from "#/ui/widgets/WarningBoxWithTitle";
import { useBookingData, useBookingTimer } from "../hooks/useBooking";

type Props = {
  title: string;
  /** Called when the remaining time is pressed. */
  onPressTime?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Tells which delivery slot is held and for how much longer; nothing while none is. */
export function BookingStatusWarning({ title, onPressTime, style }: Props) {
  const slot = useBookingData()?.slot;
  if (!slot) return null;
  const [label] = TR(I18nConstants.TR_FRANJA_DE_ENTREGA_RESERVADA_X_SPACE, "").split("\n");
  return (
    <WarningBoxWithTitle icon={AppImages.IC_INFO_CIRCLE} title={title} style={style}>
      <View style={styles.row}>
        <Text style={styles.slot}>
          {label}
          {"\n"}
          <Text style={styles.date}>
            {`${slot.day.utc().format("dddd DD MMM")} ${slot.startHour}\u00A0h\u00A0-\u00A0${slot.endHour}\u00A0h`}
          </Text>
        </Text>
        <TimeLeft onPress={onPressTime} />
      </View>
    </WarningBoxWithTitle>
  );
}

/** A component of its own, so that the countdown redraws nothing else each second. */
function TimeLeft({ onPress }: { onPress?: () => void }) {
  const { timeToEndBooking } = useBookingTimer();
  const label = (
    <Text style={styles.time} allowFontScaling={false}>
      {timeToEndBooking}
    </Text>
  );
  return onPress ? (
    <Touchable onPress={onPress} hitSlop={7} style={styles.pill}>
      {label}
    </Touchable>
  ) : (
    <View style={styles.pill}>{label}</View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 10, marginVertical: 5 },
  slot: { ...textStyles.small, color: AppColors.TEXT_3A3A41, flex: 1 },
  date: { fontFamily: AppFonts.Nunito_Bold },
  pill: {
    minWidth: 68,
    height: 30,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 12,
    borderRadius: 15,
    backgroundColor: AppColors.ORANGE_F8951D,
  },
  time: {
    ...textStyles.button,
    // Digits of equal width, so that the label does not tremble.
    fontVariant: ["tabular-nums"],
  },
});
