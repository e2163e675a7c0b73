import { TargetOneManthan } from "#/core/analytics/TargetOneManthan";
import { navigate, navigatePush, routeInFront } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { openAddress } from "#/platform/links";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { ownProduct } from "../../../../dev-backend/world/shopData";
import { type BannerEntity, EBannerActionLinkTypeEntity, EBannerTypeEntity } from "../model/BannerContentEntity";
import { BannersService } from "./BannersService";

jest.mock("#/core/navigation/navigationRef");
jest.mock("#/platform/links", () => ({ openAddress: jest.fn(async () => {}) }));

const { CATEGORY, GROUP, PAGE, PRODUCT } = EBannerActionLinkTypeEntity;
const analytics = { id: "summer" };

type Link = BannerEntity["action"]["link"];
const bannerTo = (redirects: BannerEntity["redirects"], link: Link = { type: PAGE, value: "voucher" }) => ({
  type: EBannerTypeEntity.BANNER,
  title: { text: "Verano" },
  image: { src: "" },
  action: { link },
  redirects,
  analytics,
});

const opened = () =>
  [navigate, navigatePush].flatMap((open) => jest.mocked(open).mock.calls as unknown as [string, object?][]);

const horchata = ownProduct("Horchata de chufa").code;
const site = "https://www.example.org/";

describe("a banner", () => {
  const backend = useDevBackend();
  beforeEach(async () => {
    jest.clearAllMocks();
    jest.spyOn(TargetOneManthan, "postEvent").mockReturnValue();
    await startSession(backend);
  });

  it.each<[string, BannerEntity["redirects"], Link | undefined, string, object?]>([
    [
      "a category before a web page",
      { category: "1110", externalUrl: site },
      undefined,
      "CategorySearchResultListScreen",
      { initialFilters: { category: "1110" }, promotionInfoAnalytics: analytics },
    ],
    ["a product before a landing", { product: horchata, landing: "n" }, undefined, "ProductDetailsTabStack"],
    [
      "a landing before a group",
      { landing: "n", group: "100" },
      undefined,
      "CategorySearchResultListScreen",
      { initialFilters: { landingCode: { key: "n" } }, listType: { id: "landing_grid_n" } },
    ],
    [
      "a group",
      { group: "100", mktCode: "A" },
      undefined,
      "CategorySearchResultListScreen",
      { title: "", initialFilters: { group: "100" } },
    ],
    [
      "a promotion's products",
      { mktCode: "A", bundle: "B" },
      undefined,
      "CategorySearchResultListScreen",
      { title: "Verano", initialFilters: { promotionCodeClient: "A" }, listType: { id: "mkt_grid_A" } },
    ],
    ["its own product", {}, { type: PRODUCT, value: horchata }, "ProductDetailsTabStack"],
    [
      "its own category, not as a promotion",
      {},
      { type: CATEGORY, value: "1110" },
      "CategorySearchResultListScreen",
      { promotionInfoAnalytics: undefined },
    ],
    [
      "its own group, as a category",
      {},
      { type: GROUP, value: "100" },
      "CategorySearchResultListScreen",
      { initialFilters: { category: "100" } },
    ],
    ["the vouchers", {}, { type: PAGE, value: "voucher" }, "MisChequesScreen"],
    ["the coupons", {}, { type: PAGE, value: "coupons" }, "MyOffersTabStack", { screen: "MisCuponesAhorroScreen" }],
    ["the favourites", {}, { type: PAGE, value: "favourite" }, "MyOffersTabStack", { screen: "MisFavoritosScreen" }],
    ["the store", {}, { type: PAGE, value: "tol" }, "HomeTabStack", { screen: "STORE_IN_TAB_STACK" }],
    ["a message for an unknown product", { product: "none" }, undefined, "ErrorDialogModal"],
    ["a message for an unknown category", { category: "none" }, undefined, "ErrorDialogModal"],
  ])("opens %s", async (_, redirects, link, route, params = {}) => {
    BannersService.openBanner(bannerTo(redirects, link));
    while (!opened().length) await new Promise((done) => setTimeout(done, 5));
    expect(opened()).toHaveLength(1);
    const [[name, given = {}]] = opened();
    expect([name, given]).toMatchObject([route, params]);
    expect(TargetOneManthan.postEvent).toHaveBeenCalledWith("CLICK_BANNER", { rpCode: "Verano" });
  });

  it.each([
    ["a web page", { externalUrl: site, product: horchata }, [[site]]],
    ["no script", { externalUrl: "javascript:alert(1)" }, []],
    ["nothing for a bundle", { bundle: "B" }, []],
  ])("opens %s", (_, redirects, addresses) => {
    BannersService.openBanner(bannerTo(redirects));
    expect(jest.mocked(openAddress).mock.calls).toEqual(addresses);
    expect(opened()).toEqual([]);
  });

  it("opens nothing once somebody has moved on to another screen", async () => {
    const front = (key: string) => jest.mocked(routeInFront).mockReturnValue({ key, name: key });
    backend.failNext("GET /V1.0/landing/n", { delayMs: 50 });
    front("home");
    const opening = BannersService.openLanding(bannerTo({ landing: "n" }));
    front("store");
    await opening;
    expect(opened()).toEqual([]);
    jest.mocked(routeInFront).mockReset();
  });

  it("adds those of its products to the cart that the store sells", async () => {
    const add = (...codes: string[]) =>
      BannersService.addShopProducts(codes.map((product) => ({ product, quantity: 2 })));
    const added = () => backend.callsTo("POST /V2.0/shopping/cart/products");

    await add(horchata);
    expect(opened()).toEqual([["ErrorDialogModal", expect.anything()]]);

    jest.clearAllMocks();
    AppStore.dispatch(TolUserDataReducerSliceActions.onChangeDefaultCPCode({ id: "323" }));
    await add(horchata, "none");
    expect(opened()).toEqual([["TextModal", expect.anything()]]);
    expect(added().map(({ body }) => JSON.parse(body))).toEqual([[expect.objectContaining({ quantity: 2 })]]);

    jest.clearAllMocks();
    await add("none");
    expect(opened()).toEqual([["ErrorDialogModal", expect.anything()]]);
    expect(added()).toHaveLength(1);

    jest.clearAllMocks();
    await BannersService.addShopProducts([{ product: horchata, quantity: 0 }]);
    expect(opened()).toEqual([["ErrorDialogModal", expect.anything()]]);
  });
});
