/*
 * Runs the order service and its use cases against a development backend, with the real state and
 * only navigation mocked. Tests compare three things: the orders in `backend.world`, the list in
 * the state and the calls that `navigate` received. Failures and delays are set for a named call
 * just before the step that makes it. Each test begins with a new session, an empty list and no
 * recorded `navigate` calls.
 */
import { waitFor } from "@testing-library/react-native";
import { dayjs } from "#/core/model/dayjs";
import { addListener } from "#/core/navigation/eventBus";
import { navigate, routeInFront } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import type { DeliverySchedulesParams, DeliveryTimeSlot } from "#/features/delivery/model/DeliverySchedule";
import { asUserGetDeliverySchedules } from "#/features/delivery/use-cases/deliverySlots";
import { TR } from "#/i18n/TR";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { MyOnlineShoppingsSliceActions } from "../model/MyOnlineShoppingsReducer";
import type { MyShoppingOrder } from "../model/MyShoppingOrder";
import type { OrderEntity } from "../model/OrderEntity";
import { asUserGetOrderById } from "../use-cases/asUserGetOrderById";
import { asUserStartAddProductsToOrder } from "../use-cases/asUserStartAddProductsToOrder";
import { TOLMyShoppingsService } from "./TOLMyShoppingsService";

// With no real screens, the tests read the params given to `navigate` and call their callbacks
// themselves.
jest.mock("#/core/navigation/navigationRef", () => ({
  navigate: jest.fn(),
  goBack: jest.fn(),
  routeInFront: jest.fn(),
}));

const ORDERS = "GET /V1.0/user/orders";
const MOVE = "POST /V1.0/user/orders/{id}/timeslot/modify";

const service = TOLMyShoppingsService.getInstance();
const state = () => AppStore.getState().MyOnlineShoppingsReducer;
const ids = () => state().orders.map(({ order }) => order.orderId);

describe("the placed orders", () => {
  const backend = useDevBackend();
  // Filters anew at each call, so it follows changes that a test makes in the backend.
  const accepted = () => backend.world.orders.list.filter((order) => order.state === "ACCEPTED");

  beforeEach(async () => {
    await startSession(backend);
    AppStore.dispatch(MyOnlineShoppingsSliceActions.resetReducer());
    // `moveDelivery` reads the first two calls by position, so calls of an earlier test would
    // mislead it.
    jest.mocked(navigate).mockClear();
  });

  it("are loaded page by page, and the first page is passed on to the showcase", async () => {
    const heard = jest.fn<void, [OrderEntity[]]>();
    const stop = addListener("DeliverySchedule", heard);
    await service.loadNextMyShoppingsPage(true);
    expect(state()).toMatchObject({ hasMore: true });
    await service.loadNextMyShoppingsPage();
    stop();
    expect(ids()).toEqual(accepted().map(({ id }) => id));
    expect(state().hasMore).toBe(false);
    // The offset is the number of orders held: none is sent for a reload, and 10 once the first
    // page is there.
    expect(backend.callsTo(ORDERS).map(({ query }) => String(query))).toEqual([
      "orderStatus=10",
      "orderStatus=10&offset=10",
    ]);
    // Only a reload emits the event, so the second page adds no call here.
    expect(heard.mock.calls.map(([orders]) => orders.length)).toEqual([10]);
    const editable = heard.mock.calls[0][0].filter(({ order }) => order.userCanAddProductsInThisOrder);
    expect(editable.map(({ order }) => order.id)).toEqual([accepted()[0].id]);
  });

  it("ignore a late page of an earlier list", async () => {
    await service.loadNextMyShoppingsPage(true);
    const { hasCome, letGo } = backend.holdNext(ORDERS);
    const late = service.loadNextMyShoppingsPage();
    // The hold takes the next call, so the late page has to arrive before the reload is sent.
    await hasCome;
    await service.loadNextMyShoppingsPage(true);
    letGo();
    await late;
    // The reload put new objects in the list, so the late page no longer finds the first order it
    // started from and is dropped.
    expect(ids()).toHaveLength(10);

    // The same check covers an emptied list: the page began with a first order, and now there is
    // none.
    const next = service.loadNextMyShoppingsPage();
    AppStore.dispatch(MyOnlineShoppingsSliceActions.resetReducer());
    await next;
    expect(ids()).toEqual([]);
  });

  /** Chooses the first free slot that an order can move to. */
  async function moveDelivery(order: MyShoppingOrder, onMoved: () => void) {
    // Resolves once the advice is open. Pressing its button then opens the slot screen at once, as
    // the second `navigate` call.
    await service.openModifyDeliveryIfCan(order, onMoved);
    const [, advice] = jest.mocked(navigate).mock.calls[0] as unknown as [string, { onPress(): void }];
    advice.onPress();
    const [, params] = jest.mocked(navigate).mock.calls[1] as unknown as [
      string,
      DeliverySchedulesParams & { onPressItem(slot: DeliveryTimeSlot): void },
    ];
    const days = await asUserGetDeliverySchedules(params);
    const free = days.flatMap(({ slots }) => slots).find(({ status }) => status === "AVAILABLE");
    // Only `idSlot` is read from the slot. The move itself goes on after this function has ended,
    // so callers wait for its outcome.
    params.onPressItem({ idSlot: free?.id } as DeliveryTimeSlot);
  }

  // In the second case the backend makes the move but the call fails. The service then loads the
  // order, sees another delivery time and counts the move as made.
  it.each([
    ["", {}],
    [", even if the store's answer gets lost", { status: 0, isWorkDone: true }],
  ])("can be moved to a later slot%s", async (_, failure) => {
    backend.failNext(MOVE, failure);
    await service.loadNextMyShoppingsPage(true);
    const [order] = state().orders;
    const heard = jest.fn();
    // Added after the reload, which emits the same event, so that just the one from the move is
    // counted.
    const stop = addListener("DeliverySchedule", heard);
    // `onMoved` resolves the promise, so the test goes on only once the move has been accepted.
    await new Promise<void>((onMoved) => void moveDelivery(order, onMoved));
    stop();
    expect(heard).toHaveBeenCalledTimes(1);
    const [moved] = backend.world.orders.list;
    expect(dayjs(moved.deliveryAt).isAfter(order.delivery.date)).toBe(true);
    expect(AppStore.getState().AppLoadingReducer.appIsLoading).toBe(false);

    // Loading a single order is expected to bring its entry in the list up to date too.
    await asUserGetOrderById(order.order.orderId);
    expect(state().orders[0].delivery.date).toBe(moved.deliveryAt);
    await expect(service.getModifyTimeslotInfo(order.order.orderId)).rejects.toEqual({
      title: TR("TR_ERROR_64_TITULO_LO_SENTIMOS"),
      message: TR("TR_ERROR_64_MENSAJE_NO_ES_POSIBLE_REALIZAR_UNA_MODIFICACION"),
    });
  });

  it("are not reported as moved when the store refuses, even if the list showed an outdated slot", async () => {
    await service.loadNextMyShoppingsPage(true);
    const [order] = state().orders;
    const [placed] = accepted();
    // The list now lags an hour behind the store. If the listed time were the one compared, that
    // hour would look like a move that had been made; the service compares with the time it got
    // when the change was opened.
    placed.deliveryAt = dayjs(placed.deliveryAt).add(1, "hour").toISOString();
    backend.failNext(MOVE, { status: 409 });
    const onMoved = jest.fn();
    await moveDelivery(order, onMoved);
    await waitFor(() => expect(state().orders[0].delivery.date).toBe(placed.deliveryAt));
    await waitFor(() => expect(navigate).toHaveBeenLastCalledWith("MyShoppingActionsErrorModal", expect.anything()));
    expect(AppStore.getState().AppLoadingReducer.appIsLoading).toBe(false);
    // The error modal and `onMoved` are the two outcomes of one `then`, so after the modal
    // `onMoved` can no longer come.
    expect(onMoved).not.toHaveBeenCalled();
  });

  it("are not built from an answer of another form", async () => {
    backend.failNext(ORDERS, { status: 200, body: {} });
    await expect(service.loadNextMyShoppingsPage(true)).rejects.toBeDefined();
    await service.loadNextMyShoppingsPage(true);
    // Without a `delivery` in the answer there is no time to move from, so the service stops
    // before the advice and does not throw.
    backend.failNext("GET /V1.0/user/orders/{id}/timeslot/modify", { status: 200, body: {} });
    await service.openModifyDeliveryIfCan(state().orders[0], () => {});
    expect(navigate).not.toHaveBeenCalled();
  });

  it("can take more products only while their screen is still in front", async () => {
    await service.loadNextMyShoppingsPage(true);
    const [order] = state().orders;
    const inFront = (key: string) => jest.mocked(routeInFront).mockReturnValueOnce({ name: key, key });
    // The screen in front is "list" at the start and "elsewhere" when asked again, as if the
    // member had gone on meanwhile.
    inFront("list");
    inFront("elsewhere");
    await asUserStartAddProductsToOrder(order);
    expect(navigate).not.toHaveBeenCalled();
    const { delivery } = order;
    // The outdated hour must not reach the modal: the delivery from the loaded details replaces
    // the listed one.
    await asUserStartAddProductsToOrder({ ...order, delivery: { ...delivery, initialRangeHour: "before it moved" } });
    expect(navigate).toHaveBeenCalledWith(
      "AddProductsToMyShoppingInitialAdviceModal",
      expect.objectContaining({ order: expect.objectContaining({ delivery }) }),
    );
  });

  it("leave the list when they are cancelled, and the coupons and vouchers set free are loaded", async () => {
    await service.loadNextMyShoppingsPage(true);
    const [id] = ids();
    await service.checkIfCanCancelOrder(id);
    await service.cancelOrder(id);
    expect(ids()).not.toContain(id);
    // `cancelOrder` starts these two loads without waiting for them.
    await waitFor(() => {
      const { ChequesReducer, CouponsReducer } = AppStore.getState();
      expect(ChequesReducer.chequesList).not.toHaveLength(0);
      expect(CouponsReducer.coupons).not.toEqual({});
    });
    await expect(service.checkIfCanAddItemsInOrder(id)).rejects.toMatchObject({
      title: TR("TR_ERROR_66_TITULO_EN_ESTOS_MOMENTOS_NO_SE_PUEDE_MODIFICAR_EL_PEDIDO"),
    });
    // A lost connection brings none of the known refusal codes, so the general text is shown.
    backend.failNext("GET /V1.0/user/orders/{id}/cancel", { status: 0 });
    await expect(service.checkIfCanCancelOrder(id)).rejects.toMatchObject({ title: TR("TR_NOMBRE_APP") });
  });

  it("are cancelled even if the store's answer gets lost", async () => {
    await service.loadNextMyShoppingsPage(true);
    const [id] = ids();
    // Here nothing was cancelled: the order's details say so, and the failure is passed on.
    backend.failNext("DELETE /V1.0/user/orders/{id}", { status: 0 });
    await expect(service.cancelOrder(id)).rejects.toMatchObject({ title: TR("TR_NOMBRE_APP") });
    expect(ids()).toContain(id);
    // This is how a request sent twice looks: the first one cancelled the order, the second is
    // refused. The details show it as cancelled, so the call succeeds.
    backend.failNext("DELETE /V1.0/user/orders/{id}", { status: 409, errorType: "66", isWorkDone: true });
    await service.cancelOrder(id);
    expect(ids()).not.toContain(id);
  });

  it("are cancelled, and leave the list, even if the list cannot be loaded afterwards", async () => {
    await service.loadNextMyShoppingsPage(true);
    const [id] = ids();
    // Set after the first load, so it hits the reload within `cancelOrder`. The list would still
    // show the cancelled order, and is emptied instead.
    backend.failNext(ORDERS, { status: 0 });
    await service.cancelOrder(id);
    expect(ids()).toEqual([]);
  });

  it("have their products, and the reason for a failed payment", async () => {
    const declined = backend.world.orders.list.find((order) => order.state === "PAYMENT_DECLINED");
    const { order, detail } = await asUserGetOrderById(declined?.id ?? 0);
    expect(order).toMatchObject({ state: "PAYMENT_DECLINED", errorReason: { description: declined?.reason?.es } });
    // Products come grouped by category, so they are flattened before they are counted against the
    // purchase.
    const lines = detail.productCategories.flatMap(({ products }) => products);
    expect(lines).toHaveLength(declined?.purchase.lines.length ?? 0);
    // An unknown order fails with a bare code, not with a title and message.
    await expect(asUserGetOrderById(1)).rejects.toBe("GENERIC_ERROR");
  });
});
