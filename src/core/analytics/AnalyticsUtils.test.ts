import type { UserEntity } from "#/features/account/model/UserEntity";
import type { TolProduct } from "#/features/catalogue/model/TolProduct";
import { logEvent, setCollectionEnabled, setUserProperties } from "#/platform/analytics";
import { checkTrackingPermission, requestTrackingPermission } from "#/platform/trackingPermission";
import { dayjs } from "../model/dayjs";
import { AnalyticsUtils } from "./AnalyticsUtils";

jest.mock("#/platform/analytics");
jest.mock("#/platform/trackingPermission");

const milk = {
  id: 7,
  productData: { name: "Leche", brand: { id: 4 } },
  categories: [{ id: 1 }, { id: 2 }, { id: 3 }],
  priceData: { prices: [{ id: "PRICE", value: { centAmount: 1.29 } }] },
} as TolProduct;
const bare = { id: 8, priceData: {} } as TolProduct;

const sent = () => jest.mocked(logEvent).mock.lastCall;

it("describes products and cart lines in the same form, even when fields are missing", () => {
  AnalyticsUtils.logPurchase({ value: 45.3, products: [{ product: milk }, bare], orderId: 99, deliveryCosts: 5 });
  expect(sent()).toEqual([
    "purchase",
    {
      currency: "EUR",
      value: 45.3,
      shipping: 5,
      transaction_id: "99",
      items: [
        {
          item_id: "7",
          item_brand: "4",
          item_name: "Leche",
          item_category: "1",
          item_category2: "2",
          item_category3: "3",
          item_category4: "",
          item_category5: "",
        },
        expect.objectContaining({ item_id: "8", item_brand: "", item_name: "", item_category: "" }),
      ],
    },
  ]);
});

it("sends the store's price, and none for a product without one", () => {
  AnalyticsUtils.logRemoveFromCart(milk, 0);
  expect(sent()?.[1]).toMatchObject({ items: [{ price: 1.29, quantity: 0 }] });
  AnalyticsUtils.logSelectPromotion({ id: "b1" }, [milk, bare]);
  expect(sent()?.[1]).toMatchObject({
    promotion_id: "b1",
    promotion_name: "",
    items: [{ price: 1.29 }, { item_id: "8", price: undefined }],
  });
});

it.each([
  [dayjs().subtract(25, "year").add(1, "day"), "18-24"],
  [dayjs().subtract(25, "year"), "25-34"],
  [dayjs().subtract(65, "year").add(1, "day"), "55-64"],
  [dayjs().subtract(65, "year"), "+65"],
  [undefined, "18-24"],
])("puts a member born on %s into the age group %s", (birth, age) => {
  const datosPersonales = { sexo: "M", fechaNacimiento: birth?.format("YYYYMMDD") ?? "", direccion: {} };
  AnalyticsUtils.setCustomUserProperties({ datosPersonales } as UserEntity);
  expect(setUserProperties).toHaveBeenLastCalledWith({ gender: "M", town: "", age });
});

it.each([
  ["denied", false],
  ["authorized", true],
] as const)("asks until the user decides; after '%s' the analytics are on: %s", async (answer, isCounting) => {
  jest.mocked(setCollectionEnabled).mockClear();
  jest.mocked(checkTrackingPermission).mockResolvedValue("not-determined");
  jest.mocked(requestTrackingPermission).mockResolvedValueOnce("not-determined").mockResolvedValue(answer);
  await AnalyticsUtils.checkIosPermission();
  expect(jest.mocked(setCollectionEnabled).mock.calls).toEqual([[isCounting]]);
});
