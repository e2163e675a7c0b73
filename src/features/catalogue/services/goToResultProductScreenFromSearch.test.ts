import { navigatePush } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import type { ShoppingCategory } from "../model/ShoppingCategory";
import { TolMasterdataSliceActions } from "../model/TolMasterDataReducer";
import { goToResultProductScreenFromSearch } from "./goToResultProductScreenFromSearch";

jest.mock("#/core/navigation/navigationRef");

const milk = { id: 5, nombre: "Leche", type: 0 } as ShoppingCategory;
const picnic = { id: "100", nombre: "Picnic", type: -1 } as ShoppingCategory;

it.each([
  [["leche", []], [13], "leche", { orderId: 13, query: "leche" }],
  [["leche"], [8], "leche", { query: "leche" }],
  [["", [milk, { ...milk, id: 6 }], milk], [13], "Leche", { category: "5,6" }],
  [["", [picnic], picnic], [13], "Picnic", { group: "100" }],
  [[], [], "", {}],
])("a search for %j with the sort orders %j shows the list '%s'", (search, orders, title, filters) => {
  const data = orders.map((id) => ({ id, label: "" }));
  AppStore.dispatch(TolMasterdataSliceActions.onSetTypes({ data }));
  goToResultProductScreenFromSearch(...(search as Parameters<typeof goToResultProductScreenFromSearch>));
  const initialFilters = { showRecommendations: true, ...filters };
  expect(navigatePush).toHaveBeenLastCalledWith("CategorySearchResultListScreen", { title, initialFilters });
});
