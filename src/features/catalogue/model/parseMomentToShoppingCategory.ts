import type { CatalogGroup } from "./CatalogGroup";
import { ECategoriesType } from "./ECategoriesType";
import type { ShoppingCategory } from "./ShoppingCategory";

/** Gives a catalogue group the form of a category, so that one menu shows both. */
export const parseMomentToShoppingCategory = ({ code, name, url, subgroups }: CatalogGroup): ShoppingCategory => ({
  id: code,
  url,
  title: name,
  h2: name,
  nombre: name,
  level: 1,
  type: ECategoriesType.GROUP_TYPE,
  subcategories: subgroups?.map(parseMomentToShoppingCategory),
});
