import { act, renderHook, waitFor } from "@testing-library/react-native";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { InStore } from "#/ui/testing/InStore";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { BookingSliceActions } from "../model/BookingReducer";
import { asUserBookingSomeScheduleHour } from "../use-cases/deliverySlots";
import { useDeliveryScheduleSelectorFormController } from "./useSchedule";

describe("the schedule of slots to book", () => {
  const backend = useDevBackend();
  const forget = () => act(() => void AppStore.dispatch(BookingSliceActions.onResetReducer()));

  it("knows the slot booked before a restart, and keeps the day picked when that slot runs out", async () => {
    await startSession(backend);
    const params = { bookingEnabled: true, shippingZoneId: 1323 };
    const { result } = renderHook(() => useDeliveryScheduleSelectorFormController(params), { wrapper: InStore });
    await waitFor(() => expect(result.current.schedule.length).toBeGreaterThan(1));
    const slot = result.current.schedule[0].slots.find(({ status }) => status === "BOOKING")?.id ?? "";
    await act(() => asUserBookingSomeScheduleHour(slot));
    forget();

    await act(() => result.current.reload());
    await waitFor(() => expect(result.current.booking?.idSlot).toBe(slot));
    act(() => result.current.selectDay(1));
    forget();
    expect(result.current.selectedDay).toBe(1);
  });
});
