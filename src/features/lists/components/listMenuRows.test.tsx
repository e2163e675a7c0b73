import { StackActions } from "@react-navigation/native";
import { act } from "@testing-library/react-native";
import { navigationRef, routeInFront } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { share } from "#/platform/share";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import type { PopupMenuButton } from "#/ui/widgets/OBAppPopupMenu";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import type { ShoppingList } from "../model/ShoppingList";
import { TolListUtils } from "../services/TolListUtils";
import { MenuRowAddToShoppingCar, MenuRowShareList } from "./listMenuRows";

jest.mock("#/platform/share", () => ({ share: jest.fn() }));

const Page = () => null;

describe("a list's menu", () => {
  const backend = useDevBackend();
  let list: ShoppingList;

  beforeEach(async () => {
    await startSession(backend);
    const lists = await TolListUtils.getInstance().updateShoppingListFromServer();
    list = lists.find(({ products }) => products.length > 0) ?? lists[0];
    renderRoutes({ Lists: Page, Another: Page }, { OBAddProductsIntoListModal: Page });
  });

  /** Presses a row, and opens another screen while the list is still loading. */
  const press = (row: PopupMenuButton, opened: string) =>
    act(async () => {
      const work = row.onPress?.();
      if (opened !== "Lists") navigationRef.dispatch(StackActions.push(opened));
      await work;
    });

  it.each([
    ["asks what to add to the cart", "Lists", "OBAddProductsIntoListModal"],
    ["does not cover a screen that was opened meanwhile", "Another", "Another"],
  ])("%s", async (_, opened, inFront) => {
    await press(MenuRowAddToShoppingCar(list, jest.fn(), jest.fn()), opened);
    expect(routeInFront()?.name).toBe(inFront);
  });

  it("shares the list only while its screen is still in front", async () => {
    await press(MenuRowShareList(list), "Another");
    expect(share).not.toHaveBeenCalled();
    await press(MenuRowShareList(list), "Lists");
    expect(share).toHaveBeenCalledWith(expect.objectContaining({ title: list.name }));
  });
});
