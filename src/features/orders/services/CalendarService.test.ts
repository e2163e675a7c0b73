/*
 * Runs `addDeliveryToCalendar` twice with the calendar and navigation mocked: first without the
 * permission, which leads to the dialog for the settings, then with it, which opens the form.
 */
import { navigate } from "#/core/navigation/navigationRef";
import { TR } from "#/i18n/TR";
import { openNewEvent, requestCalendarPermission } from "#/platform/calendar";
import type { OrderDelivery } from "../model/MyShoppingOrder";
import { addDeliveryToCalendar } from "./CalendarService";

jest.mock("#/platform/calendar");
jest.mock("#/core/navigation/navigationRef", () => ({ navigate: jest.fn() }));

/**
 * The day comes from `date` and the hours from the range: its own 18:00 gives way to 18:30.
 */
const delivery: OrderDelivery = {
  date: new Date(2027, 0, 20, 18).toISOString(),
  deliveryMethod: "D",
  initialRangeHour: "18:30",
  endRangeHour: "20:00",
};

it("offers the delivery to the device's calendar, once that is allowed", async () => {
  jest.mocked(requestCalendarPermission).mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  jest.mocked(openNewEvent).mockRejectedValue("gone");
  addDeliveryToCalendar(delivery);
  // The call is not awaited, so this lets its promises settle first.
  await new Promise(setImmediate);
  expect(openNewEvent).not.toHaveBeenCalled();
  expect(navigate).toHaveBeenCalledWith(
    "TextModal",
    expect.objectContaining({ acceptText: TR("TR_IR_A_AJUSTES"), cancelable: true }),
  );

  addDeliveryToCalendar(delivery);
  await new Promise(setImmediate);
  expect(openNewEvent).toHaveBeenCalledWith({
    title: TR("TR_RUVIZI_ONLINE"),
    location: "",
    notes: "",
    startDate: new Date(2027, 0, 20, 18, 30).toISOString(),
    endDate: new Date(2027, 0, 20, 20).toISOString(),
  });
  // An empty hour makes an invalid date, whose `toISOString` throws; the test fails if that gets
  // out.
  await addDeliveryToCalendar({ ...delivery, endRangeHour: "" });
});
