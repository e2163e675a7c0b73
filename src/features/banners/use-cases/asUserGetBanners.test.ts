import { fillStoreLoginPort } from "#/core/ports/storeLoginPort";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { logIntoStore } from "#/core/requests/storeLogin";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { I18nUtils } from "#/i18n/I18nUtils";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import type { BannerContentAnswer } from "../api/bannerCalls";
import { bannersRepository } from "../data/bannersRepository";
import { BannersSliceActions } from "../model/BannersReducer";
import { asUserGetHomeBanners, asUserGetLandingBanner } from "./asUserGetBanners";

const CONTENT = "GET /site/api/V1.0/cms/static-content/list";
const HOME = `${CONTENT}/appHomeBanner`;
const AMONG_PRODUCTS = `${CONTENT}/ProductSubstitutionAppGrid`;
const SEGMENTS = "GET /V1.0/user/{id}/segmentation";

const state = () => AppStore.getState().BannersReducer;

const entry = (values: Partial<BannerContentAnswer> = {}): BannerContentAnswer => ({
  code: "appHomeBanner",
  redirects: {},
  shopProducts: [],
  components: [
    {
      type: "slider",
      components: [
        {
          type: "banner",
          title: { text: "A" },
          image: { src: "a.png" },
          action: { link: { type: "banner", value: "" } },
        },
      ],
    },
  ],
  ...values,
});

describe("banners", () => {
  const backend = useDevBackend();
  const lastQuery = (call: string) => Object.fromEntries(backend.callsTo(call).at(-1)?.query ?? []);

  beforeEach(async () => {
    await startSession(backend);
    AppStore.dispatch(BannersSliceActions.onResetReducer());
  });
  afterEach(() => {
    jest.useRealTimers();
    I18nUtils.setLocale("es");
  });

  it("are chosen for a visitor's zone and language", async () => {
    await startSession(backend, { isVisitor: true });
    await OriginalStorageModel.lastStoreSelected.saveIntoStorage({ zip: "46005", zoneId: "323" });
    I18nUtils.setLocale("ca");
    await asUserGetLandingBanner("n");
    expect(lastQuery(`${CONTENT}/landingAppGrid`)).toEqual({
      zipCode: "46005",
      zoneId: "323",
      login: "false",
      partner: "false",
      lang: "vl",
      landingCode: "n",
      userSegments: "",
    });
    expect(backend.callsTo(SEGMENTS)).toEqual([]);
  });

  it("do without the member's segments when these are slow, so that a list gets its banners in time", async () => {
    await logIntoStore();
    backend.failNext(SEGMENTS, { delayMs: 5000, status: 500 });
    jest.useFakeTimers({ doNotFake: ["nextTick", "setImmediate", "queueMicrotask"] });
    const loading = asUserGetLandingBanner("n");
    await jest.advanceTimersByTimeAsync(2000);
    expect(lastQuery(`${CONTENT}/landingAppGrid`)).toMatchObject({ login: "true", userSegments: "" });
    await jest.advanceTimersByTimeAsync(4000);
    await loading;
  });

  it("are chosen for a member's zone and segments, which are asked for once", async () => {
    // The first login at the online store tells both.
    fillStoreLoginPort({
      async setUserSelectedAddress() {
        await OriginalStorageModel.lastStoreSelected.saveIntoStorage({ zoneId: "323" });
      },
      async refreshShoppingCart() {},
    });

    backend.failNext(SEGMENTS, { status: 500 });
    await bannersRepository.getHomeBanner();
    expect(lastQuery(HOME)).toMatchObject({ login: "true", zoneId: "323", userSegments: "" });
    await Promise.all([bannersRepository.getHomeBanner(), bannersRepository.getStoreBanner()]);
    await bannersRepository.getHomeBanner();
    expect(lastQuery(HOME)).toMatchObject({ userSegments: "HOGAR,FRESCOS" });
    expect(backend.callsTo(SEGMENTS)).toHaveLength(2);
  });

  it("show the answer to the latest request, and disappear when that one fails", async () => {
    const { hasCome, letGo } = backend.holdNext(HOME);
    const slow = asUserGetHomeBanners();
    await hasCome;
    backend.failNext(HOME, { status: 200, body: [entry()] });
    await asUserGetHomeBanners();
    letGo();
    await slow;
    expect(state().homeBanner[0].components[0].components).toHaveLength(1);

    backend.failNext(HOME, { status: 500 });
    await asUserGetHomeBanners();
    expect(state().homeBanner).toEqual([]);
  });

  it("are left alone, and not reported as seen again, when the device had stored the same ones", async () => {
    const stored = JSON.parse(JSON.stringify(await bannersRepository.getHomeBanner()));
    AppStore.dispatch(BannersSliceActions.setHomeBanner({ banner: stored }));
    await asUserGetHomeBanners();
    expect(state().homeBanner).toBe(stored);
  });

  it.each<[string, Partial<BannerContentAnswer>, object]>([
    ["a category written as a text", { redirects: { category: "123" } }, { redirects: { category: "123" } }],
    ["no category written as a number", { redirects: { category: 123 } }, { redirects: { category: undefined } }],
    [
      "whole quantities",
      { shopProducts: [{ product: 7, quantity: "2.7" }] },
      { redirects: { shopProducts: [{ product: 7, quantity: 2 }] } },
    ],
    ["a page for an unknown link", {}, { type: "banner", action: { link: { type: "page" } } }],
  ])("have %s", async (_, answer, banner) => {
    backend.failNext(HOME, { status: 200, body: [entry(answer)] });
    const [{ components }] = await bannersRepository.getHomeBanner();
    expect(components[0].components).toMatchObject([banner]);
  });

  it("are all rejected when one entry lacks a required part", async () => {
    backend.failNext(HOME, { status: 200, body: [entry(), entry({ redirects: undefined })] });
    await expect(bannersRepository.getHomeBanner()).rejects.toBeDefined();
  });

  it("have their places among the products of a list", async () => {
    const code = "ProductSubstitutionAppGrid";
    const { components } = entry();
    const [{ components: banners }] = components;
    backend.failNext(AMONG_PRODUCTS, {
      status: 200,
      body: [
        entry(),
        entry({ code, startPosition: 4, components: [{ type: "slider", components: [...banners, ...banners] }] }),
      ],
    });
    const found = await bannersRepository.getProductListBanner({ group: "100", category: "1110" });
    expect(found.map(({ startPosition }) => startPosition)).toEqual([4, 4]);
    expect(lastQuery(AMONG_PRODUCTS)).toMatchObject({ groupCode: "100" });
    expect(lastQuery(AMONG_PRODUCTS)).not.toHaveProperty("category");

    backend.failNext(AMONG_PRODUCTS, { status: 200, body: {} });
    await expect(bannersRepository.getProductListBanner({})).resolves.toEqual([]);
  });
});
