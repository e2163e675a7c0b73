import { waitFor } from "@testing-library/react-native";
import { mapValues } from "es-toolkit/object/mapValues";
import { AppState } from "react-native";
import { dayjs } from "#/core/model/dayjs";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { fillStoreLoginPort } from "#/core/ports/storeLoginPort";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { heldMember, memberKey } from "#/core/state/heldMember";
import { UserSliceActions } from "#/core/state/UserReducer";
import type { UserEntity } from "#/features/account/model/UserEntity";
import { ShoppingCarReducerSliceActions } from "#/features/cart/model/ShoppingCarReducer";
import type { CartProduct } from "#/features/cart/model/TolShoppingCart";
import { ApModeService } from "#/features/cart/services/ApModeService";
import { sendAllEdits, updateProductInfo } from "#/features/cart/services/cartEdits";
import { refreshShoppingCart } from "#/features/cart/services/storedCart";
import { removeLocalItems } from "#/features/cart/services/unsentEdits";
import { setUserSelectedAddress } from "#/features/delivery/data/deliveryZone";
import { asUserGetDeliverySchedules } from "#/features/delivery/use-cases/deliverySlots";
import { TaskTolGetMyShoppingOrderDetail, TaskTolGetMyShoppingOrders } from "#/features/orders/api/orderCalls";
import type { MyShoppingOrder } from "#/features/orders/model/MyShoppingOrder";
import { TOLMyShoppingsService } from "#/features/orders/services/TOLMyShoppingsService";
import type { TextKey } from "#/i18n/TextsEs";
import { TR } from "#/i18n/TR";
import * as http from "#/platform/http";
import type { Failure } from "../../../../dev-backend/calls";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { ownProduct } from "../../../../dev-backend/world/shopData";
import { TaskTolGetPaymentMethods, TaskTolGetUserCards } from "../api/paymentCalls";
import { CheckoutSliceActions } from "../model/CheckoutReducer";
import { EPayType } from "../model/payment";
import { deleteNote, noteCheckout } from "../services/unfinishedOrder";
import { asUserHearOfUnfinishedOrder, asUserPlaceOrder } from "./asUserPlaceOrder";

jest.mock("#/core/navigation/navigationRef", () => ({ navigate: jest.fn(), resetToLogin: () => {} }));

const CHECKOUT = "POST /V1.0/order/process/checkout";
const ORDERS = "GET /V1.0/user/orders";
const EMPTY_CART = "DELETE /V2.0/shopping/cart";

const { onChangeBuyType, onChangeCreditCard, onChangeDeliverySchedule } = ShoppingCarReducerSliceActions;

type Page = { httpToOpen: string; onSuccess: () => void; onFail: (isStillOpen?: boolean) => void };

describe("an order", () => {
  const backend = useDevBackend();
  const member = () => backend.world.members[0].id;
  const lines = () => backend.world.carts[member()].lines;
  let before = 0;
  const newOrders = () => backend.world.orders.list.slice(0, backend.world.orders.list.length - before);
  const accepted = () => newOrders().filter(({ state }) => state === "ACCEPTED");

  /** The screens that have opened, the bank's page among them. */
  const opened = () => jest.mocked(navigate).mock.calls as [string, Record<string, string> & Page][];
  /** What the member was told. */
  const told = () =>
    opened().flatMap(([name, params]) =>
      name === EModalConstants.END_SHOPPING_MODAL ? `confirmed ${params.id}` : (params.text ?? []),
    );

  /** What the member does once the bank's page opens. `settle` sends the bank's form. */
  const atBank = (answer: (page: Page, settle: (word: "pay" | "refuse") => Promise<void>) => unknown) =>
    jest.mocked(navigate).mockImplementation(((name: string, params: unknown) => {
      if (name !== EScreenConstants.BUY_SUMMARY_HTML_REQUEST_SCREEN) return;
      const page = params as Page;
      const fields = [...page.httpToOpen.matchAll(/name="(\w+)" value="([^"]*)"/g)].map(([, field, value]) => [
        field,
        value,
      ]);
      const settle = async (word: string) => {
        await backend.fetch("http://localhost:8090/payment/card/end", {
          method: "POST",
          headers: { "Content-Type": "application/x-www-form-urlencoded" },
          body: new URLSearchParams([...fields, ["answer", word], ["number", "5402 1600 0412 5590"]]).toString(),
        });
      };
      void answer(page, settle);
    }) as typeof navigate);

  async function choosePayment(way: "stored" | "new" | "own") {
    const methods = await new TaskTolGetPaymentMethods().makeCallWithTokenControl();
    const cards = await new TaskTolGetUserCards().makeCallWithTokenControl();
    const paymentType = methods.find(({ id }) => id === (way === "own" ? 4 : 1));
    AppStore.dispatch(onChangeCreditCard({ card: way === "stored" ? cards[0] : null }));
    AppStore.dispatch(onChangeBuyType({ paymentType, payType: way === "own" ? EPayType.NEXT_MONTH : undefined }));
  }

  const fakeTimers = () => jest.useFakeTimers({ doNotFake: ["setImmediate", "nextTick", "queueMicrotask"] });

  /** Places an order, and lets the time pass in which calls time out and the order is looked for. */
  async function place(taps = 1) {
    fakeTimers();
    const ends = Array.from({ length: taps }, () => asUserPlaceOrder(true));
    await jest.advanceTimersByTimeAsync(200_000);
    await Promise.all(ends);
    jest.useRealTimers();
  }

  /**
   * After a confirmation the app looks whether the order was placed twice, and asks for its details once more. If a test
   * ended before that, the app would try again during a later one, and take the answer that is meant for that one.
   */
  const endOfCheck = (times: number) =>
    waitFor(() => expect(backend.callsTo(`${ORDERS}/{id}`).filter(({ status }) => status === 200)).toHaveLength(times));

  /** The app is closed while the member pays at the bank: when it starts anew, nothing waits for the page any more. */
  async function payInClosedApp() {
    await choosePayment("new");
    const page = new Promise<(word: "pay") => Promise<void>>((resolve) => atBank((_, settle) => resolve(settle)));
    void asUserPlaceOrder(true);
    await (await page)("pay");
    AppStore.dispatch(CheckoutSliceActions.onResetReducer());
  }

  /** Lets the cart take products for the newest order that can have more. Gives that order. */
  async function beginAdding() {
    const { orders = [] } = await new TaskTolGetMyShoppingOrders().makeCallWithTokenControl({});
    const parent = orders.find(({ order }) => order.editEnabled && !order.additionalOrderId) as MyShoppingOrder;
    const detail = await new TaskTolGetMyShoppingOrderDetail().makeCallWithTokenControl(parent.order.orderId);
    await ApModeService.getInstance().activateApMode(detail, parent);
    return detail;
  }

  beforeAll(() => fillStoreLoginPort({ setUserSelectedAddress, refreshShoppingCart }));

  beforeEach(async () => {
    await startSession(backend);
    removeLocalItems();
    AppStore.dispatch(CheckoutSliceActions.onResetReducer());
    lines().push({ productId: 70745, quantity: 4, remarks: "" });
    await refreshShoppingCart();
    const days = await asUserGetDeliverySchedules();
    const [day, slot] =
      days
        .flatMap(({ day, slots }) => slots.map((slot) => [day, slot] as const))
        .findLast(([, { status }]) => status === "AVAILABLE") ?? [];
    const [startHour = "", endHour = ""] = slot?.hour.split(" - ") ?? [];
    AppStore.dispatch(onChangeDeliverySchedule({ timeSlot: { idSlot: slot?.id, day, startHour, endHour } as never }));
    await choosePayment("stored");
    before = backend.world.orders.list.length;
    backend.calls.length = 0;
    jest.mocked(navigate).mockReset();
  });

  it.each([
    ["a stored card", "stored"],
    ["the chain's own card", "own"],
  ] as const)("paid with %s is placed once by two taps, and empties the cart", async (_, way) => {
    await choosePayment(way);
    await place(2);
    expect(told()).toEqual([`confirmed ${accepted()[0].id}`]);
    expect([accepted().length, lines().length]).toEqual([1, 0]);
    expect(backend.callsTo(EMPTY_CART)).toHaveLength(1);
  });

  it.each<[string, Parameters<typeof atBank>[0], RegExp | undefined]>([
    [
      "pays",
      async (page, settle) => {
        await settle("pay");
        page.onSuccess();
      },
      undefined,
    ],
    [
      "pays, and closes the page too early",
      async (page, settle) => {
        await settle("pay");
        page.onFail();
      },
      undefined,
    ],
    [
      "pays after the page had trouble",
      async (page, settle) => {
        page.onFail(true);
        await settle("pay");
        page.onSuccess();
      },
      undefined,
    ],
    [
      "pays in the bank's app, while the phone ends the page",
      (page, settle) => {
        const listen = jest.spyOn(AppState, "addEventListener");
        AppState.currentState = "background";
        page.onFail();
        setTimeout(async () => {
          await settle("pay");
          AppState.currentState = "active";
          for (const [, tell] of listen.mock.calls) tell("active");
        }, 60_000);
      },
      undefined,
    ],
    [
      "has the card refused",
      async (page, settle) => {
        await settle("refuse");
        page.onFail();
      },
      /banco no ha autorizado/,
    ],
    ["closes the page without paying", (page) => page.onFail(), /se ha cancelado/],
  ])("with a new card is confirmed only when paid at the bank: the member %s", async (_, answer, refusal) => {
    await choosePayment("new");
    atBank(answer);
    await place();
    expect(told()).toEqual([refusal ? expect.stringMatching(refusal) : `confirmed ${accepted()[0]?.id}`]);
    expect([accepted().length, lines().length]).toEqual(refusal ? [0, 1] : [1, 0]);
  });

  const troubles: [string, Failure][] = [
    ["gets lost", { status: 0 }],
    ["is an error", { status: 500 }],
    ["makes no sense", { status: 200, body: { message: "Too many requests" } }],
    ["never comes", { delayMs: 1e6 }],
  ];

  it.each(troubles)("is confirmed when the store places it but its answer %s", async (_, failure) => {
    backend.failNext(CHECKOUT, { ...failure, isWorkDone: true });
    await place();
    expect(told()).toEqual([`confirmed ${accepted()[0].id}`]);
    expect([accepted().length, lines().length]).toEqual([1, 0]);
  });

  describe.each(["GET /V2.0/shopping/cart", ORDERS, CHECKOUT, EMPTY_CART])("when the answer to %s", (call) => {
    it.each(troubles)("%s: it is confirmed if it was placed, and only then", async (_, failure) => {
      backend.failNext(call, failure);
      await place();
      const isPlaced = accepted().length === 1;
      expect(told()).toEqual([
        isPlaced ? `confirmed ${accepted()[0].id}` : expect.stringMatching(/cancelado|Mis Compras/),
      ]);
    });
  });

  it("that never reached the store is placed by the next try", async () => {
    backend.failNext(CHECKOUT, { status: 0 });
    await place();
    await place();
    expect(told()).toEqual([expect.stringMatching(/Mis Compras/), `confirmed ${accepted()[0].id}`]);
    expect(accepted()).toHaveLength(1);
  });

  it("is called cancelled when its payment is denied, even if the list of orders fails", async () => {
    backend.failNext(CHECKOUT, { status: 200, body: { orderId: 1, orderPayment: { paymentStatus: "DENIED" } } });
    backend.failNext(ORDERS, { delayMs: 1 });
    backend.failNext(ORDERS, { status: 500 });
    await place();
    expect(told()).toEqual([expect.stringMatching(/se ha cancelado/)]);
  });

  it.each<[string, Failure, Failure[], string[], number]>([
    ["refused", { status: 409 }, [], ["confirmed"], 1],
    [
      "refused, and the list of orders fails",
      { status: 409 },
      [{ delayMs: 1 }, { status: 500, times: 3 }],
      ["Mis Compras", "confirmed"],
      1,
    ],
    ["placed too", {}, [], ["confirmed", "Mis Compras"], 2],
    [
      "placed too, and the list of orders fails",
      {},
      [{ delayMs: 1 }, { status: 0, times: 3 }],
      ["confirmed", "Mis Compras"],
      2,
    ],
  ])(
    "is confirmed in the end when the device repeats the call by itself, and the second one is %s",
    async (_, second, ordersFail, words, orders) => {
      // Without a coupon, which the first order would use up: the second one would then cost more.
      lines()[0].productId = ownProduct("Arroz redondo").id;
      await refreshShoppingCart();
      // Phones and browsers do this when the connection breaks.
      const { fetch } = globalThis;
      globalThis.fetch = (...call) => fetch(...call).catch(() => fetch(...call));
      backend.failNext(CHECKOUT, { status: 0, isWorkDone: true });
      backend.failNext(CHECKOUT, second);
      for (const failure of ordersFail) backend.failNext(ORDERS, failure);
      for (const _press of words.slice(0, words.indexOf("confirmed") + 1)) await place();
      expect(told().map((text) => /confirmed|cancelado|Mis Compras/.exec(text)?.[0])).toEqual(words);
      expect(accepted()).toHaveLength(orders);
    },
  );

  it.each([
    ["", CHECKOUT, async () => {}],
    [
      "that adds to a placed one ",
      `${CHECKOUT}AP`,
      async () => {
        await beginAdding();
        lines().push({ productId: 70745, quantity: 2, remarks: "" });
        await refreshShoppingCart();
      },
    ],
  ])(
    "%sreaches the store once, though Android sends other calls again when the connection breaks",
    async (_, call, begin) => {
      await begin();
      const { callHttp } = http;
      const android = jest.spyOn(http, "callHttp").mockImplementation(async (address, sent) => {
        const answer = await callHttp(address, sent);
        return answer.status || sent.once ? answer : callHttp(address, sent);
      });
      backend.failNext(call, { status: 0, isWorkDone: true });
      await place();
      android.mockRestore();
      expect(told()).toEqual([`confirmed ${accepted()[0].id}`]);
      expect(backend.callsTo(call)).toHaveLength(1);
      await ApModeService.getInstance().desactivateApMode();
    },
  );

  it("waits ten minutes at most for the store to say what has become of the last one", async () => {
    backend.failNext(CHECKOUT, { status: 0 });
    await place();
    backend.failNext(ORDERS, { status: 500, times: 100 });
    await place();
    expect(backend.callsTo(CHECKOUT)).toHaveLength(1);
    const notes = await OriginalStorageModel.UnfinishedOrder.loadFromStorage();
    const begun = dayjs().subtract(10, "minute").toISOString();
    await OriginalStorageModel.UnfinishedOrder.replaceInStorage(mapValues(notes, (note) => ({ ...note, begun })));
    await place();
    expect(told()).toEqual([
      expect.stringMatching(/Mis Compras/),
      expect.stringMatching(/Mis Compras/),
      `confirmed ${accepted()[0].id}`,
    ]);
  });

  it("ends within 45 seconds if the store stops answering, and points to a fresh list of orders", async () => {
    await TOLMyShoppingsService.getInstance().loadNextMyShoppingsPage(true);
    backend.failNext(CHECKOUT, { delayMs: 1e6 });
    backend.failNext(ORDERS, { delayMs: 1 });
    backend.failNext(ORDERS, { delayMs: 1e6, times: 3 });
    fakeTimers();
    const placing = asUserPlaceOrder(true);
    await jest.advanceTimersByTimeAsync(45_000);
    jest.useRealTimers();
    await placing;
    expect(told()).toEqual([expect.stringMatching(/Mis Compras/)]);
    expect(AppStore.getState().MyOnlineShoppingsReducer.orders).toEqual([]);
  });

  it("can be the same as the one right before", async () => {
    const again = { ...lines()[0], productId: ownProduct("Arroz redondo").id };
    const { deliveryScheduleSlotSelected: timeSlot } = AppStore.getState().ShoppingCarReducer;
    for (const wanted of [1, 2]) {
      lines().splice(0, 1, { ...again });
      await refreshShoppingCart();
      AppStore.dispatch(onChangeDeliverySchedule({ timeSlot }));
      await choosePayment("stored");
      await place();
      expect(accepted()).toHaveLength(wanted);
    }
  });

  it.each<[string, number, Failure, RegExp]>([
    ["that never reaches the store", 1, { status: 0 }, /Mis Compras/],
    [
      "whose payment is denied while the list of orders fails",
      3,
      { status: 200, body: { orderId: 1, orderPayment: { paymentStatus: "DENIED" } } },
      /se ha cancelado/,
    ],
  ])("%s is not taken for an identical one right before", async (_, times, failure, end) => {
    const again = { ...lines()[0] };
    const { deliveryScheduleSlotSelected: timeSlot } = AppStore.getState().ShoppingCarReducer;
    await place();
    await refreshShoppingCart();
    lines().push(again);
    await refreshShoppingCart();
    AppStore.dispatch(onChangeDeliverySchedule({ timeSlot }));
    await choosePayment("stored");
    backend.failNext(ORDERS, { status: 500, times });
    backend.failNext(CHECKOUT, failure);
    await place();
    expect([told(), lines().length]).toEqual([[`confirmed ${accepted()[0].id}`, expect.stringMatching(end)], 1]);
  });

  it("is confirmed at once, even if all other calls to the store hang", async () => {
    const { hasCome, letGo } = backend.holdNext(CHECKOUT);
    const placing = asUserPlaceOrder(true);
    await hasCome;
    const others = [ORDERS, "GET /V2.0/shopping/cart", EMPTY_CART].map((call) => backend.holdNext(call));
    await letGo();
    expect(told()).toEqual([`confirmed ${accepted()[0].id}`]);
    for (const other of others) other.letGo();
    await placing;
    await endOfCheck(1);
  });

  it.each<[string, number[], object[], Failure]>([
    ["taps for less", [3, 0, 1], [], {}],
    ["taps for less, and the answer gets lost", [3, 0, 1], [], { status: 0 }],
    ["taps for more", [6, 1, 1], [{ quantity: 2 }], {}],
    ["removes most of them", [4, 0, 0], [], {}],
  ])("takes its products out of the cart, even if the member meanwhile %s", async (_, wanted, left, failure) => {
    for (const name of ["Arroz redondo", "Jamón cocido extra en lonchas"])
      lines().push({ productId: ownProduct(name).id, quantity: 1, remarks: "" });
    const { productsData } = await refreshShoppingCart();
    const { hasCome, letGo } = backend.holdNext(CHECKOUT, { isWorkDone: true, ...failure });
    const placing = asUserPlaceOrder(true);
    await hasCome;
    wanted.forEach((quantity, place) => {
      updateProductInfo(productsData?.products?.[place].product as CartProduct, quantity);
    });
    letGo();
    await placing;
    await sendAllEdits();
    await refreshShoppingCart();
    expect(told()).toEqual([`confirmed ${accepted()[0].id}`]);
    expect(lines()).toMatchObject(left);
  });

  it("is not reported as placed twice when another device has ordered more of the same meanwhile", async () => {
    const { hasCome, letGo } = backend.holdNext(CHECKOUT, { isWorkDone: true });
    const placing = asUserPlaceOrder(true);
    await hasCome;
    const [own] = accepted();
    const { list } = backend.world.orders;
    const others = own.purchase.lines.map((line) => ({ ...line, quantity: line.quantity + 1 }));
    list.splice(1, 0, { ...own, id: own.id - 1, purchase: { ...own.purchase, lines: others } });
    const check = backend.holdNext(`${ORDERS}/{id}`);
    letGo();
    await placing;
    await check.hasCome;
    await check.letGo();
    expect(told()).toEqual([`confirmed ${own.id}`]);
  });

  it("is placed even if another device has ordered something else since a failed try", async () => {
    backend.failNext(CHECKOUT, { status: 0 });
    await place();
    const { list } = backend.world.orders;
    const other = list.find(({ state, parentId, additionalId }) => state === "ACCEPTED" && !parentId && !additionalId);
    list.unshift({ ...(other as (typeof list)[number]), id: 1 });
    await place();
    expect(told().at(-1)).toBe(`confirmed ${backend.world.orders.nextId - 1}`);
    expect(accepted()).toHaveLength(2);
  });

  it("is neither called cancelled nor placed twice while the store does not say whether it was placed", async () => {
    backend.failNext(CHECKOUT, { status: 0, isWorkDone: true });
    backend.failNext(ORDERS, { delayMs: 1 });
    backend.failNext(ORDERS, { status: 0, times: 6 });
    await place();
    await place();
    expect(backend.callsTo(CHECKOUT)).toHaveLength(1);
    await place();
    const [first, second, last] = told();
    expect([first, second, last]).toEqual([
      expect.stringMatching(/Mis Compras/),
      first,
      `confirmed ${accepted()[0].id}`,
    ]);
    expect(accepted()).toHaveLength(1);
  });

  it("that was paid while the app was closed is confirmed when the cart opens", async () => {
    await payInClosedApp();
    // Another member orders on the same device.
    const enterAs = (documentoIdentidad: string) =>
      AppStore.dispatch(
        UserSliceActions.updateUserData({ values: { datosPersonales: { documentoIdentidad } } as UserEntity }),
      );
    const own = memberKey();
    enterAs("another");
    await deleteNote(await noteCheckout({}));
    enterAs(own);
    await asUserHearOfUnfinishedOrder();
    await refreshShoppingCart();
    expect([told(), lines()]).toEqual([[`confirmed ${accepted()[0].id}`], []]);
    await asUserHearOfUnfinishedOrder();
    expect(told()).toHaveLength(1);
  });

  it("that was paid while the app was closed is not confirmed after its delivery, when the cart is for a new one", async () => {
    await payInClosedApp();
    accepted()[0].deliveryAt = dayjs().subtract(1, "day").toISOString();
    await asUserHearOfUnfinishedOrder();
    await refreshShoppingCart();
    expect([told(), lines().length]).toEqual([[], 1]);
  });

  it("that has been delivered is not taken for a lost one, and leaves the next cart as it is", async () => {
    backend.failNext(CHECKOUT, { status: 0 });
    await place();
    const notes = await OriginalStorageModel.UnfinishedOrder.loadFromStorage();
    await place();
    const daysAgo = (days: number) => dayjs().subtract(days, "day").toISOString();
    Object.assign(accepted()[0], { placedAt: daysAgo(7), deliveryAt: daysAgo(6) });
    await OriginalStorageModel.UnfinishedOrder.replaceInStorage(
      mapValues(notes, (note) => ({ ...note, begun: daysAgo(7) })),
    );
    lines().push({ productId: 70745, quantity: 4, remarks: "" });
    jest.mocked(navigate).mockClear();
    await asUserHearOfUnfinishedOrder();
    await refreshShoppingCart();
    expect([told(), lines().length]).toEqual([[], 1]);
  });

  it("keeps its note until the confirmation opens, as the app may be closed before that", async () => {
    const notes: Promise<object>[] = [];
    jest.mocked(navigate).mockImplementation(() => {
      notes.push(OriginalStorageModel.UnfinishedOrder.loadFromStorage());
    });
    await place();
    expect(await Promise.all(notes)).toEqual([{ [memberKey()]: expect.anything() }]);
  });

  it.each([
    ["and what the member has added since stays", [5, 2], [1, 2]],
    ["and a new cart, filled on another device, stays as it is", [1, 2], [1, 2]],
  ])("that is confirmed when the cart opens is taken out of it, %s", async (_, since, left) => {
    await payInClosedApp();
    const [{ productId }] = lines();
    const ham = ownProduct("Jamón cocido extra en lonchas").id;
    const cartOf = ([coffees, hams]: number[]) => [
      { productId, quantity: coffees, remarks: "" },
      { productId: ham, quantity: hams, remarks: "" },
    ];
    lines().splice(0, 1, ...cartOf(since));
    await asUserHearOfUnfinishedOrder();
    await refreshShoppingCart();
    expect(told()).toEqual([`confirmed ${accepted()[0].id}`]);
    expect(lines()).toMatchObject(cartOf(left));
  });

  it.each<[string, () => void, number]>([
    [
      "placed if their products differ",
      () =>
        lines().splice(0, 1, { productId: ownProduct("Jamón cocido extra en lonchas").id, quantity: 2, remarks: "" }),
      2,
    ],
    [
      "not placed if they have a product in common, and the first one is confirmed",
      () => {
        lines()[0].quantity = 3;
      },
      1,
    ],
  ])("that follows one of which the member has not heard is %s", async (_, change, orders) => {
    backend.failNext(CHECKOUT, { status: 0, isWorkDone: true });
    backend.failNext(ORDERS, { delayMs: 1 });
    backend.failNext(ORDERS, { status: 0, times: 3 });
    await place();
    change();
    await refreshShoppingCart();
    await place();
    expect(told()).toEqual([expect.stringMatching(/Mis Compras/), `confirmed ${accepted()[0].id}`]);
    expect(accepted()).toHaveLength(orders);
  });

  it("is placed when the store has dropped the last one, which was never paid", async () => {
    await choosePayment("new");
    atBank((page) => page.onFail());
    await place();
    backend.world.orders.list.shift();
    await choosePayment("stored");
    await place();
    expect(told()).toEqual([expect.stringMatching(/se ha cancelado/), `confirmed ${accepted()[0]?.id}`]);
  });

  it("that is paid in the bank's app only after its page was closed is confirmed when the cart opens", async () => {
    await choosePayment("new");
    let payLate = async () => {};
    atBank((page, settle) => {
      payLate = () => settle("pay");
      page.onFail();
    });
    await place();
    await payLate();
    await asUserHearOfUnfinishedOrder();
    await refreshShoppingCart();
    expect(told()).toEqual([expect.stringMatching(/se ha cancelado/), `confirmed ${accepted()[0]?.id}`]);
    expect(lines()).toEqual([]);
  });

  it("leaves the next member's cart as it is when the member logs out meanwhile", async () => {
    const { members, carts, orders } = backend.world;
    const next = members[2];
    carts[next.id].lines.push({ productId: 70745, quantity: 1, remarks: "" });
    orders.list.unshift({ ...orders.list[0], id: 1, memberId: next.id });
    const { hasCome, letGo } = backend.holdNext(CHECKOUT);
    const placing = asUserPlaceOrder(true);
    await hasCome;
    await startSession(backend, { member: next });
    letGo();
    await placing;
    expect([told(), carts[next.id].lines.length]).toEqual([[], 1]);
  });

  it("whose answer got lost is not looked for in the next member's name", async () => {
    backend.failNext(CHECKOUT, { status: 0 });
    fakeTimers();
    const placing = asUserPlaceOrder(true);
    await jest.advanceTimersByTimeAsync(1000);
    const asked = backend.callsTo(ORDERS).length;
    await startSession(backend, { member: backend.world.members[2] });
    await jest.advanceTimersByTimeAsync(60_000);
    await placing;
    jest.useRealTimers();
    expect([asked, backend.callsTo(ORDERS).length, told()]).toEqual([2, 2, []]);
  });

  const giveCode = (codigoSocio?: string) =>
    AppStore.dispatch(UserSliceActions.updateUserData({ values: { ...heldMember(), codigoSocio } as UserEntity }));

  it("whose answer got lost is found for a new member too, who has no member code yet", async () => {
    giveCode(undefined);
    backend.failNext(CHECKOUT, { status: 0, isWorkDone: true });
    await place();
    expect(told()).toEqual([`confirmed ${accepted()[0].id}`]);
  });

  it("that a new member paid while the app was closed is confirmed although the member code has come since", async () => {
    giveCode(undefined);
    await payInClosedApp();
    giveCode("20977350");
    await asUserHearOfUnfinishedOrder();
    expect(told()).toEqual([`confirmed ${accepted()[0].id}`]);
    await endOfCheck(2);
  });

  it("leaves an empty cart, even if the store fails to empty it at first", async () => {
    backend.failNext(EMPTY_CART, { status: 500, times: 2 });
    await place();
    expect([told(), lines().length]).toEqual([[`confirmed ${accepted()[0].id}`], 1]);
    expect(AppStore.getState().ShoppingCarReducer.selectedProductsInfo).toEqual({});
    await refreshShoppingCart().catch(() => {});
    await refreshShoppingCart();
    expect(lines()).toEqual([]);
  });

  it("takes nothing out of a cart that the member has filled again on another device", async () => {
    backend.failNext(EMPTY_CART, { status: 500, times: 2 });
    await place();
    lines().splice(0, 1, { productId: ownProduct("Jamón cocido extra en lonchas").id, quantity: 2, remarks: "" });
    await refreshShoppingCart();
    expect([told(), lines().length]).toEqual([[`confirmed ${accepted()[0].id}`], 1]);
  });

  it.each<[string, string, Failure, TextKey]>([
    ["a full slot", CHECKOUT, { status: 409, errorType: "TIME_SLOT_69" }, "TR_LA_ZONA_HORARIA_SELECCIONADA_ESTA_LLENA"],
    ["a cart that does not load", "GET /V2.0/shopping/cart", { status: 500 }, "TR_ERROR_PAGO_CANCELADO"],
    [
      "a cart that another device has emptied",
      "GET /V2.0/shopping/cart",
      { status: 200, body: { productsData: { products: [] } } },
      "TR_PSD2_MIS_COMPRAS",
    ],
    [
      "a denied payment",
      CHECKOUT,
      { status: 200, body: { orderId: 1, orderPayment: { paymentStatus: "DENIED" } } },
      "TR_ERROR_PAGO_CANCELADO",
    ],
    [
      "a bank's form that runs a script",
      CHECKOUT,
      {
        status: 200,
        body: {
          orderId: 1,
          orderPayment: {
            paymentStatus: "PENDING",
            paymentMethodResponse: { redirect: { formAction: "javascript:alert()", formBody: {} } },
          },
        },
      },
      "TR_ERROR_PAGO_CANCELADO",
    ],
  ])("is not placed with %s, and the choices made for it stay", async (_, call, failure, text) => {
    const choices = AppStore.getState().ShoppingCarReducer;
    backend.failNext(call, failure);
    await place();
    expect([told(), newOrders()]).toEqual([[expect.stringContaining(TR(text))], []]);
    const { deliveryScheduleSlotSelected, paymentType, userSelectedCreditCard } =
      AppStore.getState().ShoppingCarReducer;
    expect(choices).toMatchObject({ deliveryScheduleSlotSelected, paymentType, userSelectedCreditCard });
  });

  it("can add to a placed one, and is delivered with it", async () => {
    const detail = await beginAdding();
    lines().push({ productId: 70745, quantity: 2, remarks: "" });
    await refreshShoppingCart();
    AppStore.dispatch(onChangeDeliverySchedule({ timeSlot: undefined }));
    await place();
    const [, confirmation] = opened().at(-1) ?? [];
    expect(accepted()).toMatchObject([{ parentId: detail.order.orderId }]);
    expect(confirmation).toMatchObject({ appMode: detail, iHour: detail.delivery.initialRangeHour });
    expect(lines()).toEqual([]);
    await ApModeService.getInstance().desactivateApMode();
  });

  it("can add more of the same products to one that the member has found in the list, without having heard of it", async () => {
    backend.failNext(CHECKOUT, { status: 0, isWorkDone: true });
    backend.failNext(ORDERS, { delayMs: 1 });
    backend.failNext(ORDERS, { status: 0, times: 3 });
    await place();
    const { order } = await beginAdding();
    lines().push({ productId: 70745, quantity: 1, remarks: "" });
    await refreshShoppingCart();
    await place();
    expect(accepted()).toMatchObject([{ parentId: order.orderId }, { id: order.orderId }]);
    expect(told()).toEqual([expect.stringMatching(/Mis Compras/), `confirmed ${accepted()[0].id}`]);
    await ApModeService.getInstance().desactivateApMode();
  });

  it("takes nothing out of the cart that the member has begun to fill for a placed one meanwhile", async () => {
    const { orders = [] } = await new TaskTolGetMyShoppingOrders().makeCallWithTokenControl({});
    const parent = orders.find(({ order }) => order.editEnabled && !order.additionalOrderId) as MyShoppingOrder;
    const detail = await new TaskTolGetMyShoppingOrderDetail().makeCallWithTokenControl(parent.order.orderId);
    const { hasCome, letGo } = backend.holdNext(CHECKOUT, { isWorkDone: true });
    const placing = asUserPlaceOrder(true);
    await hasCome;
    await ApModeService.getInstance().activateApMode(detail, parent);
    lines().push({ productId: 70745, quantity: 2, remarks: "" });
    await letGo();
    await placing;
    expect([told(), lines().length]).toEqual([[`confirmed ${accepted()[0].id}`], 1]);
    await ApModeService.getInstance().desactivateApMode();
  });

  it("that adds to one order takes nothing out of the cart that has since been filled for another one", async () => {
    await place();
    await beginAdding();
    lines().push({ productId: 70745, quantity: 1, remarks: "" });
    await refreshShoppingCart();
    await payInClosedApp();
    const other = await beginAdding();
    expect(other.order.orderId).not.toBe(accepted()[0].parentId);
    lines().push({ productId: 70745, quantity: 1, remarks: "" });
    await refreshShoppingCart();
    await asUserHearOfUnfinishedOrder();
    await refreshShoppingCart();
    expect([told().at(-1), lines().length]).toEqual([`confirmed ${accepted()[0].id}`, 1]);
    await ApModeService.getInstance().desactivateApMode();
  });

  it("is not placed when the store refuses the last tap", async () => {
    const { selectedProducts } = AppStore.getState().ShoppingCarReducer;
    updateProductInfo(selectedProducts?.productsData?.products?.[0].product as CartProduct, 6);
    backend.failNext("PUT /V2.0/shopping/cart/products/{id}", { status: 500 });
    await place();
    expect([told(), newOrders()]).toEqual([[TR("TR_ERROR_NO_SE_HA_PODIDO_EDITAR_EL_PRODUCTO")], []]);
  });

  it("has all choices and the last tap, and is placed only for the total that the member has seen", async () => {
    const { selectedProducts } = AppStore.getState().ShoppingCarReducer;
    const [{ product }] = selectedProducts?.productsData?.products ?? [];
    updateProductInfo(product as CartProduct, 6);
    await place();
    expect(newOrders()).toEqual([]);
    await place();
    const { body } = backend.callsTo(CHECKOUT)[1];
    expect(JSON.parse(body)).toMatchObject({
      paymentOrder: { paymentMethodType: 1, paymentMethodOptions: { saveCard: false, cardRef: 7301 } },
      allowReplacement: 1,
    });
    expect(accepted()[0].purchase.lines).toMatchObject([{ quantity: 6 }]);
  });
});
