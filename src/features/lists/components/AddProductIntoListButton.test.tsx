import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { TargetOneManthan } from "#/core/analytics/TargetOneManthan";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import type { TolProduct } from "#/features/catalogue/model/TolProduct";
import { type CouponEntity, ECouponGroup } from "#/features/offers/model/CouponEntity";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { ownProduct } from "../../../../dev-backend/world/shopData";
import { ShoppingListReducerSliceActions } from "../model/ShoppingListReducer";
import { TolListUtils } from "../services/TolListUtils";
import { AddProductIntoListButton } from "./AddProductIntoListButton";

jest.mock("#/core/navigation/navigationRef", () => ({ navigate: jest.fn() }));

const lists = TolListUtils.getInstance();
const coffee = { id: ownProduct("Café molido natural").id, priceData: { minimumUnit: 0 } } as TolProduct;

const button = () => screen.getByRole("button");

describe("the add-to-list button", () => {
  const backend = useDevBackend();

  beforeEach(() => AppStore.dispatch(ShoppingListReducerSliceActions.onResetReducer()));

  const draw = (props: Parameters<typeof AddProductIntoListButton>[0]) =>
    render(
      <Provider store={AppStore}>
        <AddProductIntoListButton {...props} />
      </Provider>,
    );

  it("sends a visitor to the registration", async () => {
    await startSession(backend, { isVisitor: true });
    const onPress = jest.fn();
    draw({ product: coffee, onPress });
    fireEvent.press(button());
    expect(navigate).toHaveBeenLastCalledWith(EModalConstants.REGISTRATION_REQUIRED_MODAL);
    expect(onPress).not.toHaveBeenCalled();
  });

  it("puts its product into the open list and takes it out again", async () => {
    await startSession(backend);
    const [list] = await lists.updateShoppingListFromServer();
    lists.setSelectedList(list);
    draw({ product: coffee });
    const stored = () => backend.world.lists.lists[0].lines.find(({ productId }) => productId === coffee.id);

    fireEvent.press(button());
    expect(button()).toBeDisabled();
    await waitFor(() => expect(button()).toHaveAccessibleName("Quitar de la lista"));
    expect(stored()?.quantity).toBe(1);
    fireEvent.press(button());
    await waitFor(() => expect(button()).toHaveAccessibleName("Añadir a la lista"));
    expect(stored()).toBeUndefined();

    backend.failNext("POST /V1.0/shoppinglist/{id}/products", { status: 500 });
    fireEvent.press(button());
    await waitFor(() => expect(button()).toBeEnabled());
    expect(navigate).toHaveBeenLastCalledWith(EModalConstants.GENERAL_CONNECTION_ERROR_MODAL, expect.anything());
  });

  it.each<[string, Partial<CouponEntity>, string, object]>([
    [
      "a favourite",
      { source: ECouponGroup.FAVOURITES, reference: "123", order: 0 },
      "ANYADIR_LDC_MIS_FAVORITOS",
      { productCode: "123", classCode: "", subClass1Code: "", subClass2Code: "", subClass3Code: "" },
    ],
    [
      "another coupon",
      { source: ECouponGroup.DAY_COUPONS, ncorof: "0451" },
      "ANYADIR_LDC_MIS_CUPONES",
      { crShortCode: 451 },
    ],
  ])("reports %s whose product goes into a list", async (_, coupon, action, fields) => {
    const postEvent = jest.spyOn(TargetOneManthan, "postEvent").mockReturnValue();
    await startSession(backend);
    const [list] = await lists.updateShoppingListFromServer();
    lists.setSelectedList(list);
    draw({ offer: { ...coupon, products: [{ id: coffee.id, name: {} }] } as CouponEntity });
    fireEvent.press(button());
    await waitFor(() => expect(button()).toBeEnabled());
    expect(postEvent.mock.calls).toEqual([[action, fields]]);
    expect(AppStore.getState().ShoppingListReducer.selectedList?.products).toContain(coffee.id);
    postEvent.mockRestore();
  });
});
