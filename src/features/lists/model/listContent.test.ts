import { sectionsOf, shareTextOf } from "./listContent";
import type { ShoppingListDetails } from "./ShoppingList";

const line = (id: number, name: string, quantity = 1, brand?: string) => ({
  quantity,
  product: { id, productData: { name, brand: brand && { name: brand } } },
});

const details = {
  name: "Semana",
  categories: [
    { id: 1, name: "Fruta", products: [line(10, "Manzanas", 2, "A"), line(11, "Peras", 1.5)] },
    { id: 2, name: "Leche", products: [line(12, "Entera", 1, "B")] },
    { id: 3, name: "Pan", products: [] },
  ],
} as unknown as ShoppingListDetails;

it.each([
  ["not known yet", undefined, ["Fruta 10 11", "Leche 12", "Pan"]],
  ["nothing", {}, ["Fruta 10 11", "Leche 12"]],
  ["something", { 11: 11, 12: 12 }, ["Fruta 10", "at home", "Fruta 11", "Leche 12"]],
  ["everything", { 10: 10, 11: 11, 12: 12 }, ["at home", "Fruta 10 11", "Leche 12"]],
])("groups the lines of a member who has %s at home", (_, owned, expected) => {
  const sections = sectionsOf(details.categories, owned);
  const shown = sections.map(({ name, data, isSecondSectionHeader }) =>
    isSecondSectionHeader ? "at home" : [name, ...data.map(({ product }) => product.id)].join(" "),
  );
  expect(shown).toEqual(expected);
});

it("writes a list as text", () => {
  const [fruit, milk] = details.categories;
  expect(shareTextOf({ ...details, categories: [fruit, milk] })).toBe(
    "Semana\n\nFruta\n\n2 - A - Manzanas\n1.5 -  - Peras\n\n\n\nLeche\n\n1 - B - Entera\n\n\n",
  );
  expect(shareTextOf({ ...details, categories: [] })).toBe("");
});
