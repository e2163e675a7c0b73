import { waitFor } from "@testing-library/react-native";
import { addListener, removeAllListeners } from "#/core/navigation/eventBus";
import { navigate, navigatePush } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { UserSliceActions } from "#/core/state/UserReducer";
import type { UserEntity } from "#/features/account/model/UserEntity";
import type { TolDeliveryAddress } from "#/features/delivery/model/TolDeliveryAddress";
import { BuildConfig } from "#/platform/buildConfig";
import * as links from "#/platform/links";
import { useDevBackend } from "../../../dev-backend/testing/useDevBackend";
import { shopProducts } from "../../../dev-backend/world/shopData";
import { DeepLinkingUtils } from "./DeepLinkingUtils";
import { openMemberLink } from "./openMemberLink";

jest.mock("#/core/navigation/navigationRef");

const { processDeepLinking, activateDeepLinking, disableDeepLinking } = DeepLinkingUtils.getInstance();

const [{ code: apples }] = shopProducts;
const STORE = "https://tienda.ruvizi.example";

/** The routes opened, with their parameters. */
const opened = () =>
  [navigate, navigatePush].flatMap((open) => jest.mocked(open).mock.calls as unknown as [string, object?][]);
const openedNames = () => opened().map(([name]) => name);

const retry = jest.fn();
const overlay = () => AppStore.getState().AppLoadingReducer;

const beMember = (values: Partial<UserEntity>) =>
  AppStore.dispatch(UserSliceActions.updateUserDataPartial({ values: { idSocio: "1", ...values } }));

const liveIn = (shippingZoneId?: number) => {
  const address = { shippingAreas: [{ enabled: true, shippingZoneId }] } as TolDeliveryAddress;
  AppStore.dispatch(TolUserDataReducerSliceActions.onChangeSelectedZone({ address: shippingZoneId ? address : null }));
};

beforeEach(() => jest.clearAllMocks());

describe("a member's link", () => {
  const backend = useDevBackend();

  beforeEach(async () => {
    await startSession(backend);
    beMember({ configuracion: { codigoCanal: "1" } as UserEntity["configuracion"] });
  });
  afterEach(() => jest.restoreAllMocks());

  const tab = (screen: string) => ["HomeTabStack", { screen: "MyOffersTabStack", params: { screen } }];
  const list = (title: string, initialFilters: object, id: string) => [
    "CategorySearchResultListScreen",
    { title, initialFilters, listType: { id } },
  ];
  const overHome = ([screen, params]: unknown[]) => [["HomeScreen"], ["MainStack", { screen, params }]];
  const novelties = { key: "n", value: "filter.novelty:true", name: "Novedades" };

  it.each([
    ["devivoz://cheques", [["MisChequesScreen"]]],
    ["DEVIVOZ://CHEQUES", [["MisChequesScreen"]]],
    ["devivoz://fav", [tab("MisFavoritosScreen")]],
    ["devivoz://cah", [tab("MisCuponesAhorroScreen")]],
    ["devivoz://pref", [["SettingsScreen"]]],
    ["devivoz://favsel", [["MisFavoritesSelectedScreen"]]],
    ["devivoz://changeToOn", [["OnlineChannelRequestScreen"]]],
    [`${STORE}/es/c/fruta/1110/?utm=a/b`, overHome(list("Fruta", { category: "1110" }, "category_grid_1110"))],
    [`${STORE}/es/g/101?utm=a`, [list("", { group: "101" }, "group_grid_101")]],
    [`${STORE}/es/l/N`, [list("Novedades", { landingCode: novelties }, "landing_grid_n")]],
    [`${STORE}/es/mas-comprados`, [expect.arrayContaining(["CategorySearchResultListScreen"])]],
    [`${STORE}/es/g/101/`, []],
    [`${STORE}/es/c/none/0`, []],
    [`${STORE}/es/p/000000`, []],
    [`https://other.example/es/p/${apples}`, []],
    ["https://other.example/qr/?code=DESAYUNO", []],
    ["https://club.ruvizi.example/app-descuentos-ahorro?screen=proximo", [["TextModal", expect.anything()]]],
  ])("%s", async (link, routes) => {
    await openMemberLink(link, retry).catch(() => {});
    expect(opened()).toEqual(routes);
    expect(overlay().appIsLoading).toBe(false);
  });

  it.each([`${STORE}/es/p/manzana/${apples}/`, `${STORE}/vl/p/${apples}`])("%s opens the product", async (link) => {
    await openMemberLink(link, retry);
    const product = expect.objectContaining({ code: apples });
    expect(opened()).toEqual([["HomeScreen"], ["ProductDetailsTabStack", { product, hasMore: false, origin: 2 }]]);
  });

  it("to the favourites reports that the choice is over, or that loading failed", async () => {
    const period = "GET /app/permissions";
    backend.failNext(period, { status: 200, body: { success: true, data: { editable: false } } });
    await openMemberLink("devivoz://favsel", retry);
    backend.failNext(period, { status: 500 });
    await openMemberLink("devivoz://favsel", retry);
    expect(openedNames()).toEqual(["SelectionPeriodClosedModal", "GeneralConnectionErrorModal"]);
  });

  it("to the next voucher opens it once the month's purchases have been counted", async () => {
    beMember({ cheque_diario: {} });
    await openMemberLink("https://club.ruvizi.example/app-descuentos-ahorro?screen=proximo", retry);
    expect(openedNames()).toEqual(["MyNextVoucherScreen"]);
  });

  it.each([
    ["in a zone with booking", 1323, ["BookingDeliverySchedulesScreen"]],
    ["in a zone without booking", 1356, []],
    ["to an address that is not loaded yet", undefined, ["BookingDeliverySchedulesScreen"]],
  ])("to book a delivery %s", async (_, zone, routes) => {
    liveIn(zone);
    const opening = openMemberLink("devivoz://reservar", retry);
    expect(overlay()).toEqual({ appIsLoading: true, showLoading: !zone });
    await opening;
    expect(openedNames()).toEqual(routes);
    expect(overlay().appIsLoading).toBe(false);
  });

  it.each(["https://www.ruvizi.example/qr/?code=", "https://qr.ruvizi.example/qr?code="])(
    "%s gives a coupon once",
    async (link) => {
      await openMemberLink(`${link}DESAYUNO`, retry);
      await openMemberLink(`${link}DESAYUNO`, retry);
      const error = "Este cupón ya está en tu lista";
      expect(opened()).toEqual([
        ["ScannerModal", { success: true, code: "DESAYUNO" }],
        ["ScannerModal", { success: false, error, onRetry: retry }],
      ]);
    },
  );

  it("does not block the app, however long it is", async () => {
    const start = performance.now();
    await openMemberLink(`${STORE}/es/p/${"a".repeat(200_000)}`, retry);
    expect(performance.now() - start).toBeLessThan(3000);
  });

  it("matches nothing where the build has no hosts", async () => {
    for (const key of [
      "DEEP_LINKING_HOST_TOL",
      "DEEP_LINKING_HOST",
      "DEEP_LINKING_HOST2",
      "DEEP_LINKING_HOST3",
    ] as const)
      jest.replaceProperty(BuildConfig, key, "");
    await openMemberLink(`${STORE}/es/p/${apples}`, retry);
    await openMemberLink("https://club.ruvizi.example/app-descuentos-ahorro?screen=proximo", retry);
    await openMemberLink("https://www.ruvizi.example/qr/?code=DESAYUNO", retry);
    expect(opened()).toEqual([]);
  });
});

describe("links that reach the app", () => {
  const backend = useDevBackend();
  let clock = 0;
  const follow = (url: string, afterMs = 1000) => {
    clock += afterMs;
    processDeepLinking({ url });
  };
  beforeEach(() => jest.spyOn(performance, "now").mockImplementation(() => clock));

  it("ask a visitor to register", async () => {
    await startSession(backend, { isVisitor: true });
    follow("devivoz://cheques");
    expect(openedNames()).toEqual(["RegistrationRequiredModal"]);
  });

  it("hand a two-factor code to the login", async () => {
    const hear = jest.fn();
    addListener("authCode", hear);
    follow("devivoz://authDevice?user=12345678Z&code=%31=2");
    follow("devivoz://authdevice?user=12345678Z");
    removeAllListeners("authCode");
    expect(hear.mock.calls).toEqual([[{ user: "12345678Z", code: "%31" }]]);
    expect(opened()).toEqual([]);
  });

  it("are followed once when they arrive in a burst", async () => {
    await startSession(backend, { isVisitor: true });
    for (const pause of [1000, 500, 999, 1000]) follow("devivoz://cheques", pause);
    expect(opened()).toHaveLength(2);
  });

  it("are followed from the start of the app until the home tabs close", async () => {
    await startSession(backend);
    const remove = jest.fn();
    jest.spyOn(links, "getLaunchLink").mockResolvedValue("devivoz://cheques");
    const onLink = jest.spyOn(links, "onLink").mockReturnValue(remove);
    clock += 1000;
    activateDeepLinking();
    await waitFor(() => expect(openedNames()).toEqual(["MisChequesScreen"]));
    clock += 1000;
    onLink.mock.calls[0][0]({ url: "devivoz://pref" });
    await waitFor(() => expect(openedNames()).toEqual(["MisChequesScreen", "SettingsScreen"]));
    disableDeepLinking();
    expect(remove).toHaveBeenCalled();
  });
});
