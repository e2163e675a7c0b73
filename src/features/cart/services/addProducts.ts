import { currentSession, unlessMemberLeaves } from "#/core/state/session";
import { roundQuantity } from "#/features/catalogue/model/roundQuantity";
import type { PendingCartEdit } from "../model/TolShoppingCart";
import { addProductIntoShoppingCart, linesAtStore, sendAllEdits } from "./cartEdits";
import { isCartUpToDate, refreshShoppingCart, waitForCleanCart } from "./storedCart";

/** The last call that seemed to fail, and the cart before it. The store may have added the products all the same. */
let failed: { what: string; before: ReturnType<typeof linesAtStore> } | undefined;

/**
 * Adds many products at once. Gives the store's answer, which names those that cannot be delivered to the member's
 * zone. Also rejects when the cart cannot be loaded afterwards. A second try with the same products adds only those
 * that the first one did not.
 */
export async function asyncAddProducts(lines: PendingCartEdit[]) {
  // First the unsent taps: each sets a product's whole quantity, and would undo this if it were sent later.
  await unlessMemberLeaves(sendAllEdits().catch(() => {}));
  await unlessMemberLeaves(waitForCleanCart());
  const what = JSON.stringify([currentSession(), lines]);
  const isSecondTry = failed?.what === what;
  if (isSecondTry || !isCartUpToDate()) await refreshShoppingCart(false);
  const now = linesAtStore();
  const before = (isSecondTry && failed?.before) || now;
  failed = { what, before };
  const isMissing = ({ id, quantity }: PendingCartEdit) =>
    (now[id]?.quantity ?? 0) < roundQuantity((before[id]?.quantity ?? 0) + quantity);
  const answer = await addProductIntoShoppingCart(lines.filter(isMissing));
  await refreshShoppingCart();
  failed = undefined;
  return answer;
}
