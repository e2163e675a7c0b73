import { StackActions } from "@react-navigation/native";
import { act } from "@testing-library/react-native";
import { navigationRef, routeInFront } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { TolListUtils } from "../services/TolListUtils";
import { MenuRowAddToShoppingCar } from "./listMenuRows";

const Page = () => null;

describe("a list's way to the cart", () => {
  const backend = useDevBackend();

  it.each([
    ["asks what to add", "Lists", "OBAddProductsIntoListModal"],
    ["covers no screen that was opened meanwhile", "Another", "Another"],
  ])("%s", async (_, opened, inFront) => {
    await startSession(backend);
    const lists = await TolListUtils.getInstance().updateShoppingListFromServer();
    const list = lists.find(({ products }) => products.length > 0) ?? lists[0];
    renderRoutes({ Lists: Page, Another: Page }, { OBAddProductsIntoListModal: Page });
    await act(async () => {
      const adding = MenuRowAddToShoppingCar(list, jest.fn(), jest.fn()).onPress?.();
      if (opened !== "Lists") navigationRef.dispatch(StackActions.push(opened));
      await adding;
    });
    expect(routeInFront()?.name).toBe(inFront);
  });
});
