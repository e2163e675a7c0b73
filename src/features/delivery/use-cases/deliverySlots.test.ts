import { dayjs } from "#/core/model/dayjs";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { BookingSliceActions } from "../model/BookingReducer";
import {
  asUserBookingSomeScheduleHour,
  asUserCancelMyBooking,
  asUserGetBookingInfo,
  asUserGetDeliverySchedules,
} from "./deliverySlots";

const SCHEDULE = "GET /V1.0/shipping/area/{zone}/timezone";
const BOOKING = "/V1.0/user/{id}/booking";

const held = () => AppStore.getState().BookingReducer;

describe("delivery slots", () => {
  const backend = useDevBackend();

  beforeEach(() => startSession(backend));
  afterEach(() => {
    AppStore.dispatch(BookingSliceActions.onResetReducer());
    jest.useRealTimers();
  });

  const findSlot = async () => {
    const days = await asUserGetDeliverySchedules({ shippingZoneId: 1323, bookingEnabled: true });
    return days.flatMap(({ slots }) => slots).find(({ status }) => status === "BOOKING")?.id ?? "";
  };

  it("are asked for a week ahead, by days of the store", async () => {
    jest.useFakeTimers({ now: new Date("2027-03-10T23:30:00Z"), advanceTimers: true });
    await asUserGetDeliverySchedules();
    await asUserGetDeliverySchedules({ shippingZoneId: 1341, zoneId: 341, bookingEnabled: true });
    const [usual, other] = backend.callsTo(SCHEDULE);
    expect(usual.path).toContain("/D/");
    expect(Object.fromEntries(usual.query)).toEqual({
      dateFrom: expect.stringMatching(/^2027-03-10T23:30:\d\d\.\d{3}Z$/),
      dateTo: "2027-03-17T23:59:59.999Z",
      showBankHoliday: "false",
    });
    expect([other.path.includes("/1341/"), other.headers.get("X-TOL-ZONE")]).toEqual([true, "341"]);
    expect(other.query.get("bookingEnabled")).toBe("true");
  });

  it("may be missing on a day without deliveries", async () => {
    const day = "2027-03-14T00:00:00.000Z";
    backend.failNext(SCHEDULE, { status: 200, body: [{ day, slots: null }] });
    expect(await asUserGetDeliverySchedules()).toEqual([{ day, slots: [] }]);
  });

  it("are held for an hour once booked", async () => {
    const slot = await findSlot();
    await asUserBookingSomeScheduleHour(slot);
    expect(held().actualBooking).toMatchObject({ idSlot: slot, bookingTimes: 0 });
    expect(held().timeToEndBooking?.asMinutes()).toBeCloseTo(60, 0);

    backend.failNext(`PUT ${BOOKING}`, { status: 409 });
    await expect(asUserBookingSomeScheduleHour("other")).rejects.toMatchObject({ errorType: "GENERAL_ERROR" });
    expect(held().actualBooking?.idSlot).toBe(slot);

    AppStore.dispatch(BookingSliceActions.onResetReducer());
    expect(await asUserGetBookingInfo()).toMatchObject({ idSlot: slot, slot: { day: expect.any(dayjs) } });
    backend.world.delivery.bookings = {};
    expect(await asUserGetBookingInfo()).toBeUndefined();
    expect(held().actualBooking?.idSlot).toBe(slot);
  });

  it("are not asked for without a member", async () => {
    await startSession(backend, { isVisitor: true });
    expect(await asUserGetBookingInfo()).toBeUndefined();
    expect(backend.calls.filter(({ path }) => path.endsWith("/booking"))).toEqual([]);
  });

  it("stay cancelled when an older answer arrives late", async () => {
    await asUserBookingSomeScheduleHour(await findSlot());
    const { hasCome, letGo } = backend.holdNext(`GET ${BOOKING}`);
    const loading = asUserGetBookingInfo();
    await hasCome;
    await asUserCancelMyBooking(false);
    letGo();
    expect(await loading).toBeDefined();
    expect(held().actualBooking).toBeNull();
  });

  it("stay cancelled even if the slow store still reported the booking meanwhile", async () => {
    await asUserBookingSomeScheduleHour(await findSlot());
    const { hasCome, letGo } = backend.holdNext(`DELETE ${BOOKING}/{slot}`);
    const givingUp = asUserCancelMyBooking();
    await hasCome;
    expect(await asUserGetBookingInfo()).toBeDefined();
    letGo();
    await givingUp;
    expect(held().actualBooking).toBeNull();
  });

  it("stay booked when the member books the same one again during a slow cancellation", async () => {
    jest.useFakeTimers({ advanceTimers: true });
    const slot = await findSlot();
    await asUserBookingSomeScheduleHour(slot);
    const { hasCome, letGo } = backend.holdNext(`DELETE ${BOOKING}/{slot}`, { isWorkDone: true });
    const givingUp = asUserCancelMyBooking();
    await hasCome;
    jest.advanceTimersByTime(1000);
    await asUserBookingSomeScheduleHour(slot);
    letGo();
    await givingUp;
    expect(held().actualBooking?.idSlot).toBe(slot);
  });

  it.each([
    ["at the store too", true, undefined, 1],
    ["also when the store does not answer", true, { status: 0 }, 1],
    ["on the device only, once an order has used it", false, undefined, 0],
  ])("are cancelled: %s", async (_, deleteRemote, failure, calls) => {
    expect(await asUserCancelMyBooking()).toBeUndefined();
    const slot = await findSlot();
    await asUserBookingSomeScheduleHour(slot);
    if (failure) backend.failNext(`DELETE ${BOOKING}/{slot}`, failure);
    expect(await asUserCancelMyBooking(deleteRemote)).toMatchObject({ idSlot: slot });
    expect(held().actualBooking).toBeNull();
    expect(backend.callsTo(`DELETE ${BOOKING}/{slot}`)).toHaveLength(calls);
  });
});
