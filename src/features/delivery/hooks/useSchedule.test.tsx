import { act, renderHook, waitFor } from "@testing-library/react-native";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { InStore } from "#/ui/testing/InStore";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { BookingSliceActions } from "../model/BookingReducer";
import { asUserBookingSomeScheduleHour, asUserGetDeliverySchedules } from "../use-cases/deliverySlots";
import { useDeliveryScheduleSelectorFormController } from "./useSchedule";

describe("the schedule of slots to book", () => {
  const backend = useDevBackend();
  const forget = () => act(() => void AppStore.dispatch(BookingSliceActions.onResetReducer()));

  it("shows a slot booked before a restart, and keeps the chosen day when that arrives late or ends", async () => {
    await startSession(backend);
    const params = { bookingEnabled: true, shippingZoneId: 1323 };
    const slots = (await asUserGetDeliverySchedules(params)).flatMap((day) => day.slots);
    const slot = slots.find(({ status }) => status === "BOOKING")?.id ?? "";
    await asUserBookingSomeScheduleHour(slot);
    forget();

    backend.failNext("GET /V1.0/user/{tolUserId}/booking", { delayMs: 300 });
    const { result } = renderHook(() => useDeliveryScheduleSelectorFormController(params), { wrapper: InStore });
    await waitFor(() => expect(result.current.schedule.length).toBeGreaterThan(1));
    act(() => result.current.selectDay(1));
    await waitFor(() => expect(result.current.booking?.idSlot).toBe(slot));
    expect(result.current.selectedDay).toBe(1);
    forget();
    expect(result.current.selectedDay).toBe(1);
  });
});
