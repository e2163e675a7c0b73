import type { Id } from "#/core/model/Id";
import type { ShoppingListDetails, ShoppingListLine } from "./ShoppingList";

type Category = ShoppingListDetails["categories"][number];

/** The lines of all categories in their order. */
export const linesOf = (details?: ShoppingListDetails): ShoppingListLine[] =>
  details?.categories.flatMap(({ products }) => products) ?? [];

/** A category with the lines that it shows, or the title above everything that the member has at home. */
export type ListSection = { id: Id; name: string; data: ShoppingListLine[]; isSecondSectionHeader?: boolean };

/** What is still to be bought by categories, and below it what the member has at home. `owned` holds product ids. */
export function sectionsOf(categories: Category[], owned?: Record<Id, Id>): ListSection[] {
  const sections = (isShown: (line: ShoppingListLine) => boolean) =>
    categories.map(({ id, name, products }) => ({ id, name, data: products.filter(isShown) }));
  if (!owned) return sections(() => true);
  const isOwned = ({ product }: ShoppingListLine) => product.id in owned;
  const hasLines = ({ data }: ListSection) => data.length > 0;
  const atHome = sections(isOwned).filter(hasLines);
  return [
    ...sections((line) => !isOwned(line)).filter(hasLines),
    ...(atHome.length ? [{ id: "owned", name: "", data: [], isSecondSectionHeader: true }, ...atHome] : []),
  ];
}

/** The list as a text to send to somebody; empty when nothing is on it. */
export function shareTextOf({ name, categories }: ShoppingListDetails): string {
  if (!categories.length) return "";
  const lineText = ({ quantity, product: { productData } }: ShoppingListLine) =>
    `\n${quantity} - ${productData.brand?.name ?? ""} - ${productData.name ?? ""}`;
  const texts = categories.map((category) => `\n${category.name}\n${category.products.map(lineText).join("")}\n\n\n`);
  return `${name}\n${texts.join("")}`;
}
