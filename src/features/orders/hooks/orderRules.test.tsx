import { renderHook } from "@testing-library/react-native";
import { AppStore } from "#/core/state/AppStore";
import { TolMasterdataSliceActions } from "#/features/catalogue/model/TolMasterDataReducer";
import { InStore } from "#/ui/testing/InStore";
import type { MyShoppingOrder } from "../model/MyShoppingOrder";
import { useOrderActions } from "./orderRules";

const delivery = { date: new Date(2027, 0, 20, 15, 20).toISOString() };
const order = (head: object = {}, rest: object = { deliveries: [] }) =>
  ({ order: { editEnabled: true, ...head }, delivery, ...rest }) as unknown as MyShoppingOrder;

const ALL = ["canDelay", "canAddProducts", "canCancel", "canAddToCalendar"];

describe("what can be done with a placed order", () => {
  beforeEach(() => {
    const data = { params: { general: { apMode: { enabled: true, linesLimit: 1, intervalsLimit: 1 } } } };
    AppStore.dispatch(TolMasterdataSliceActions.onSetPlindoDiaMasterData({ data }));
  });
  afterEach(() => jest.useRealTimers());

  it.each<[string, MyShoppingOrder, string, string[]]>([
    ["everything", order(), "2027-01-19T12:00:00", ALL],
    ["nothing that the store forbids", order({ editEnabled: false }), "2027-01-19T12:00:00", ALL.slice(2)],
    ["no change without a list of deliveries", order({}, {}), "2027-01-19T12:00:00", ALL.slice(2)],
    ["no second addition", order({ additionalOrderId: 1 }), "2027-01-19T12:00:00", [ALL[0], ALL[2], ALL[3]]],
    ["only the calendar for an order of added products", order({ parentOrderId: 1 }), "2027-01-19T12:00:00", [ALL[3]]],
    ["no calendar in the hour of the delivery", order(), "2027-01-20T15:00:00", ALL.slice(0, 3)],
    ["nothing once it is delivered", order(), "2027-01-20T15:20:00", []],
  ])("%s", (_, given, now, actions) => {
    jest.useFakeTimers({ now: new Date("2027-01-01T00:00:00") });
    const { result, rerender } = renderHook(() => useOrderActions(given), {
      wrapper: InStore,
    });
    jest.setSystemTime(new Date(now));
    rerender({});
    expect(ALL.filter((action) => result.current[action as keyof typeof result.current])).toEqual(actions);
  });
});
