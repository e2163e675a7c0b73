import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { I18nUtils } from "#/i18n/I18nUtils";
import { ApiUrls } from "./ApiUrls";
import { fillAddress } from "./addresses";

jest.mock("#/platform/buildConfig", () => {
  const { BuildConfig } = jest.requireActual("#/platform/buildConfig");
  return {
    BuildConfig: {
      ...BuildConfig,
      BASE_URL_API_TIENDA_ONLINE_TOL_V1: "https://old.example",
      BASE_URL_API_TIENDA_ONLINE_TOL_V2: "https://new.example",
    },
  };
});

afterEach(() => I18nUtils.setLocale("es"));

it("follows the generation in use, except for the store's configuration", () => {
  RemoteConfig.env = true;
  expect(ApiUrls.URL_TOL_USER()).toBe("https://new.example/api/rest/V1.0/user");
  RemoteConfig.env = false;
  expect(ApiUrls.URL_TOL_USER()).toBe("https://old.example/api/rest/V1.0/user");
  expect(ApiUrls.URL_PLINDO_MASTERDATA).toBe("https://old.example/config.json");
});

it("encodes every value so that it arrives unchanged", () => {
  const value = "pan & café? 100% #1/2";
  const { searchParams } = new URL(ApiUrls.URL_TOL_GET_SEARCH_RECOMMENDATIONS(value));
  expect(Object.fromEntries(searchParams)).toEqual({ q: value, limit: "10" });
  expect(ApiUrls.URL_TOL_GET_SMART_LIST(value)).toMatch(new RegExp(`/name/${encodeURIComponent(value)}$`));
  expect(fillAddress(ApiUrls.URL_TOL_POST_SELECT_DELIVERY_ADDRESS(), "$&", value)).toBe(
    `https://old.example/api/rest/V1.0/user/%24%26/deliveryaddress/${encodeURIComponent(value)}/select`,
  );
  expect(fillAddress(ApiUrls.URL_STATISTICS_SCREEN, "")).toMatch(/customers\/\/screen_time$/);
});

it("follows the app's language", () => {
  const addresses = () => [
    ApiUrls.URL_SERVICES_SHOPS_GET_BY_IP("10.0.0.1"),
    ApiUrls.URL_GET_HOME_BANNERS({ login: false, partner: false }),
  ];
  expect(addresses()).toEqual([
    expect.stringMatching(/\/getShopByIp\/es\/10\.0\.0\.1$/),
    expect.stringMatching(/\/appHomeBanner\?zipCode=&zoneId=&login=false&partner=false&lang=es&userSegments=$/),
  ]);
  I18nUtils.setLocale("ca");
  expect(addresses()).toEqual([expect.stringContaining("/ca/"), expect.stringContaining("lang=vl")]);
});

it.each([
  [{ group: 1, category: 2, landingCode: "n" }, "&groupCode=1"],
  [{ category: 2, landingCode: "n" }, "&category=2"],
  [{ landingCode: "n" }, "&landingCode=n"],
  [{}, ""],
])("chooses a product list's banners for %j by '%s'", (list, filter) => {
  const address = ApiUrls.URL_GET_PRODUCT_LIST_BANNER({ login: true, partner: true, ...list });
  expect(address.split("&lang=es")[1]).toBe(`${filter}&userSegments=`);
});
