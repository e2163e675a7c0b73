import { currentSession, unlessMemberLeaves } from "#/core/state/session";
import { roundQuantity } from "#/features/catalogue/model/roundQuantity";
import type { PendingCartEdit } from "../model/TolShoppingCart";
import { addProductIntoShoppingCart, linesAtStore, sendAllEdits } from "./cartEdits";
import { isCartUpToDate, refreshShoppingCart, waitForOwnCart } from "./storedCart";

/** The adding that seemed to fail last, and what the cart held before. The store may have taken it all the same. */
let failed: { what: string; before: ReturnType<typeof linesAtStore> } | undefined;

/**
 * Adds many products at once. Gives the online store's answer, which tells what cannot be delivered. Rejects also when
 * the cart cannot be loaded after it. Who then tries again adds only what the store still lacks.
 */
export async function asyncAddProducts(lines: PendingCartEdit[]) {
  // A tap sets the whole quantity: sent later, it would undo the adding.
  await unlessMemberLeaves(sendAllEdits().catch(() => {}));
  await unlessMemberLeaves(waitForOwnCart());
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
