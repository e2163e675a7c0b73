import type { ReactNode } from "react";
import { FlatList, StyleSheet, Text, useWindowDimensions, View } from "react-native";
import { dayjs } from "#/core/model/dayjs";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { bodyColumn, useScreenEnd } from "#/ui/layout/Screen";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { OBButton } from "#/ui/widgets/OBButton";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import type { DeliverySchedule } from "../hooks/useSchedule";
import { type DeliveryScheduleSlot, isToday } from "../model/DeliverySchedule";
import { RowDaySelector } from "./RowDaySelector";

type Props = {
  controller: DeliverySchedule;
  /** Stands above the days. */
  notice?: ReactNode;
  /** The slots can be seen but not chosen. */
  onlyShowSchedules?: boolean;
  /** The slot already chosen for the order. */
  idSlotSelected?: string;
  onPressSlot: (slot: DeliveryScheduleSlot, day: string) => void;
  /** Slots are being booked ahead: the one that the member holds can only be pressed when it can be renewed. */
  disablePressBooking?: boolean;
  isReadyForRenovation?: boolean;
};

const LARGE_TEXT = 1.3;

const titleFor = (day: string) =>
  isToday(day)
    ? TR(I18nConstants.TR_HORAS_DE_ENTREGA_PARA_HOY)
    : TR(I18nConstants.TR_ELIGE_LA_HORA_PARA_EL, dayjs.utc(day).format("dddd D [de] MMMM"));

/** A delivery schedule: a strip of days, and the slots of the selected one. */
export function DeliveryScheduleSelectorForm({
  controller: { schedule, selectedDay, selectDay, isLoading, isRefreshing, reload, booking },
  notice,
  onlyShowSchedules,
  idSlotSelected,
  onPressSlot,
  disablePressBooking,
  isReadyForRenovation,
}: Props) {
  const paddingBottom = useScreenEnd();
  const day = schedule[selectedDay];
  // With large text the notice scrolls with the slots, or it would leave them no room.
  const isTextLarge = useWindowDimensions().fontScale > LARGE_TEXT;
  if (isLoading) {
    return (
      <View style={styles.form}>
        <LoadingView />
      </View>
    );
  }
  return (
    <View style={styles.form}>
      {notice && !isTextLarge && <View style={styles.notice}>{notice}</View>}
      <RowDaySelector
        key={schedule[0]?.day}
        days={schedule.map(({ day }) => day)}
        selectedDay={selectedDay}
        onSelectDay={selectDay}
      />
      <FlatList
        data={day?.slots ?? []}
        keyExtractor={({ id }) => String(id)}
        refreshControl={OBRefreshControlForList.getRefreshControl(isRefreshing, reload)}
        contentContainerStyle={[styles.list, { paddingBottom }]}
        ListHeaderComponent={
          <>
            {notice && isTextLarge && <View style={styles.noticeInList}>{notice}</View>}
            {day && (
              <Text accessibilityRole="header" style={styles.title}>
                {titleFor(day.day)}
              </Text>
            )}
          </>
        }
        renderItem={({ item }) => {
          const isBooked = String(booking?.idSlot) === String(item.id);
          const isClosed = disablePressBooking && isBooked && !isReadyForRenovation;
          return (
            <DeliveryScheduleListItem
              item={item}
              isSelected={item.id === idSlotSelected}
              isBooked={isBooked}
              onlyShowSchedules={onlyShowSchedules}
              canBeRenewed={disablePressBooking && isReadyForRenovation}
              onPress={isClosed ? undefined : () => onPressSlot(item, day.day)}
            />
          );
        }}
      />
    </View>
  );
}

type SlotProps = {
  item: DeliveryScheduleSlot;
  isSelected: boolean;
  isBooked: boolean;
  onlyShowSchedules?: boolean;
  canBeRenewed?: boolean;
  onPress?: () => void;
};

function DeliveryScheduleListItem({ item, isSelected, isBooked, onlyShowSchedules, canBeRenewed, onPress }: SlotProps) {
  const isAvailable = item.status === "AVAILABLE" || item.status === "BOOKING";
  const text = isAvailable ? item.hour : TR(I18nConstants.TR_NO_DISPONIBLE);
  const bookedText = TR(canBeRenewed ? I18nConstants.TR_RENOVAR : I18nConstants.TR_RESERVADO);
  const ground = isAvailable ? AppColors.GREEN_92D050 : AppColors.GREY_C6C6C6_A75;
  const backgroundColor = isSelected || isBooked ? AppColors.ORANGE_F8951D : ground;
  return (
    <OBButton
      text={isBooked ? bookedText : text}
      accessibilityLabel={isBooked || !isAvailable ? `${item.hour}, ${isBooked ? bookedText : text}` : text}
      touchable={onlyShowSchedules || !isAvailable || !onPress}
      onPress={onPress}
      style={{ backgroundColor }}
    />
  );
}

const styles = StyleSheet.create({
  form: { flex: 1 },
  notice: { paddingVertical: 10, paddingHorizontal: 15 },
  noticeInList: { paddingTop: 15 },
  list: { ...bodyColumn, paddingHorizontal: 15, gap: 10 },
  title: { ...textStyles.toolbarTitle, marginTop: 20, marginBottom: 5 },
});
