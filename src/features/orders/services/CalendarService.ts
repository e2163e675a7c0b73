import { DateFormats } from "#/core/model/DateFormats";
import { dayjs } from "#/core/model/dayjs";
import { goBack } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { openNewEvent, requestCalendarPermission } from "#/platform/calendar";
import { openAppSettings } from "#/platform/links";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { formatOrderAddress } from "../model/formatOrderAddress";
import type { OrderDelivery } from "../model/MyShoppingOrder";

/** Dates are ISO 8601 texts. */
type DeliveryEvent = { address?: string; startDate: string; endDate: string };

function openSettings() {
  goBack();
  openAppSettings().catch(() => {});
}

const service = {
  /** Opens the device's form for a new event, filled in. Without the permission it shows the way to it. */
  async addEvent({ address = "", startDate, endDate }: DeliveryEvent): Promise<void> {
    if (await requestCalendarPermission()) {
      const title = TR(I18nConstants.TR_RUVIZI_ONLINE);
      await openNewEvent({ title, location: address, notes: "", startDate, endDate });
      return;
    }
    DialogUtils.showDialog(
      TR(I18nConstants.TR_HABILITA_EL_PERMISO_DE_ANYADIR_EVENTOS_AL_CALENDARIO),
      openSettings,
      TR(I18nConstants.TR_IR_A_AJUSTES),
      true,
    );
  },
};

/** Puts deliveries into the device's calendar. */
export const CalendarService = { getInstance: () => service };

/** The day is written "DD/MM/YYYY", its hours "HH:mm". */
type DeliverySlot = { address?: string; day?: string; startHour?: string; endHour?: string };

/** Puts a delivery into the device's calendar. Failures are not reported. */
export async function addSlotToCalendar({ address, day, startHour, endHour }: DeliverySlot) {
  const at = (hour?: string) => dayjs(`${hour} ${day}`, `HH:mm ${DateFormats.DD__MM__YYYY}`).toISOString();
  try {
    // Unreadable hours throw.
    await service.addEvent({ address, startDate: at(startHour), endDate: at(endHour) });
  } catch {}
}

export const addDeliveryToCalendar = ({ date, initialRangeHour, endRangeHour, address }: OrderDelivery) =>
  addSlotToCalendar({
    address: formatOrderAddress(address),
    day: dayjs(date).format(DateFormats.DD__MM__YYYY),
    startHour: initialRangeHour,
    endHour: endRangeHour,
  });
