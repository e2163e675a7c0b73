import { getCodeName } from "./screenCodes";

it.each([
  ["HomeScreen", {}, "MENU_PRINCIPAL", "main"],
  ["MisFavoritosScreen", {}, "OTRAS_OFERTAS", "coupons"],
  ["ProductDetailScreen12", {}, "DETALLE_DE_OFERTA", "DETALLE_DE_OFERTA"],
  ["SearchProductsScreen", { cardType: 0 }, "BUSQUEDA_PRODUCTOS_TIENDA", "BUSQUEDA_PRODUCTOS_TIENDA"],
  ["SearchProductsScreen", undefined, "BUSQUEDA_PRODUCTOS_LISTAS", "BUSQUEDA_PRODUCTOS_LISTAS"],
  ["AddNewListScreen", { editMode: true }, "EDITAR_LISTA_COMPRA", "EDITAR_LISTA_COMPRA"],
  ["BirthdayModal", {}, "BirthdayModal", "BirthdayModal"],
])("the screen %s with %j has the code %s, and in the statistics %s", (name, params, code, statisticsCode) => {
  expect([getCodeName(name, params), getCodeName(name, params, true)]).toEqual([code, statisticsCode]);
});
