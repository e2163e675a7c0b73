import { act, renderHook } from "@testing-library/react-native";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import type { TolDeliveryAddress } from "#/features/delivery/model/TolDeliveryAddress";
import { InStore } from "#/ui/testing/InStore";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { useNextDeliveryCardCallRequiredDataController } from "../hooks/useNextDeliveryCardCallRequiredDataController";

const BOOKING = "GET /V1.0/user/{id}/booking";
const ORDERS = "GET /V1.0/user/orders";
const SLOTS = "GET /V1.0/shipping/area/{id}/timezone";

const slot = (id: string, status: string) => ({ id, hour: "10:00 - 12:00", status });
const booked = {
  idSlot: "7",
  bookingDate: "2099-01-01T10:00:00Z",
  bookingTimes: 1,
  slot: { day: "2099-01-02T00:00:00Z", startHour: "10:00", endHour: "12:00" },
};

describe("the next delivery", () => {
  const backend = useDevBackend();
  const show = () => renderHook(useNextDeliveryCardCallRequiredDataController, { wrapper: InStore }).result;

  beforeEach(async () => {
    await startSession(backend);
    const address = { id: 1, shippingAreas: [{ shippingZoneId: 1323 }] } as unknown as TolDeliveryAddress;
    AppStore.dispatch(TolUserDataReducerSliceActions.onChangeSelectedZone({ address }));
  });

  it("is an open order; while a slot is booked, the next free one is held ready for afterwards", async () => {
    const card = show();
    await act(() => card.current.getRequiredData());
    expect(card.current).toMatchObject({
      lastEditableOrder: { order: { userCanAddProductsInThisOrder: true } },
      nextTimeZoneData: undefined,
      isLoadingNextDeliveryData: false,
    });

    backend.failNext(BOOKING, { status: 200, body: booked });
    await act(() => card.current.getRequiredData());
    expect(card.current).toMatchObject({ lastEditableOrder: undefined, nextTimeZoneData: expect.any(Array) });
  });

  it("is the first free slot when no known order can be changed any more", async () => {
    backend.failNext(SLOTS, {
      status: 200,
      body: [
        { day: "2027-01-01", slots: [slot("1", "FULL")] },
        { day: "2027-01-02", slots: [slot("2", "FULL"), slot("3", "AVAILABLE"), slot("4", "AVAILABLE")] },
      ],
    });
    const card = show();
    await act(() => card.current.getRequiredData([]));
    expect(card.current.nextTimeZoneData).toMatchObject([{ day: "2027-01-02" }, { id: "3" }]);
    expect(backend.callsTo(ORDERS)).toEqual([]);
  });

  it("shows the answer to the latest request", async () => {
    const card = show();
    const { hasCome, letGo } = backend.holdNext(BOOKING);
    act(() => card.current.reload());
    expect(card.current.isLoadingNextDeliveryData).toBe(true);
    await hasCome;
    await act(() => card.current.getRequiredData([]));
    expect(card.current.isLoadingNextDeliveryData).toBe(false);
    const { nextTimeZoneData } = card.current;
    await act(letGo);
    expect(backend.callsTo(ORDERS)).toHaveLength(1);
    expect(card.current).toMatchObject({ lastEditableOrder: undefined, nextTimeZoneData });
  });
});
