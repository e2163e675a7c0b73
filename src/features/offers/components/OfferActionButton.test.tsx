import { fireEvent, render, screen } from "@testing-library/react-native";
import { navigate } from "#/core/navigation/navigationRef";
import { InStore } from "#/ui/testing/InStore";
import { type CouponEntity, ECouponType } from "../model/CouponEntity";
import { OfferActionButton } from "./OfferActionButton";

jest.mock("#/core/navigation/navigationRef");

const { PRODUCTS, PROMOTION } = ECouponType;
const bundle = [{ id: 1 }, {}, { id: 2 }];

it.each([
  ["its products", { type: PRODUCTS, products: bundle }, "SimpleProductListScreen", { productsId: [1, 2] }],
  ["an error when the store sells none of them", { type: PRODUCTS, products: [{}, {}] }, "GeneralConnectionErrorModal"],
  [
    "its promotion",
    { type: PROMOTION, promotion: { id: 9 } },
    "SelectCouponGroupProductScreen",
    { filters: { promotionId: 9 } },
  ],
  ["its own page when it is valid only in the shops", { type: PROMOTION, isOnlineAvailable: false }, "its own page"],
])("a coupon opens %s", async (_, fields, route, params: object = {}) => {
  jest.mocked(navigate).mockClear();
  const coupon = { isOnlineAvailable: true, name: { es: "Lote" }, ...fields } as CouponEntity;
  const openOwnPage = () => (navigate as (name: string, params: object) => void)("its own page", {});
  render(<OfferActionButton coupon={coupon} defaultOnPress={openOwnPage} />, {
    wrapper: InStore,
  });
  fireEvent.press(screen.getByRole("button", { name: "Ver" }));
  await screen.findByRole("button", { name: "Ver", busy: false });
  expect(jest.mocked(navigate).mock.calls).toEqual([[route, expect.objectContaining(params)]]);
});
