import { runInThisContext } from "node:vm";
import { render, screen } from "@testing-library/react-native";
import type { DeliverySchedule } from "../hooks/useSchedule";
import { DeliveryScheduleSelectorForm } from "./DeliveryScheduleSelectorForm";

/** Sets the time zone in Node's own context, as changes to a test's `process.env` do not affect the clock. */
const moveTo = (zone?: string) =>
  runInThisContext(zone ? `process.env.TZ = ${JSON.stringify(zone)}` : "delete process.env.TZ");
const home = process.env.TZ;

afterEach(() => {
  moveTo(home);
  jest.useRealTimers();
});

it.each(["Europe/Madrid", "America/New_York", "Asia/Tokyo"])("names the store's days on a phone in %s", (zone) => {
  moveTo(zone);
  jest.useFakeTimers({ now: new Date("2027-03-10T13:00:00Z") });
  const schedule = [10, 11].map((day) => ({ day: `2027-03-${day}T00:00:00.000Z`, slots: [] }));
  render(
    <DeliveryScheduleSelectorForm
      controller={{ schedule, selectedDay: 1 } as never as DeliverySchedule}
      onPressSlot={() => {}}
    />,
  );
  const texts = screen.getAllByText(/./).map(({ props }) => props.children);
  expect(texts).toEqual(["10", "Hoy", "11", "Jue", "Elige la hora para el jueves 11 de marzo"]);
});
