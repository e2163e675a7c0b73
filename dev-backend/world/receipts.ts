import { dayFromToday } from "./days.ts";
import type { Member } from "./members.ts";
import { type ShopProduct, type ShopStore, shopProducts, shopStores } from "./shopData.ts";

export type Receipt = {
  id: number;
  store: ShopStore;
  soldAt: string;
  lines: { product: ShopProduct; quantity: number; price: number }[];
  total: number;
  isPaidByCard: boolean;
};

const round = (euros: number) => Math.round(euros * 100) / 100;

/** The chain's own products that are sold by the piece. */
const basket = shopProducts.filter(({ type, ownBrand, price }) => type === 1 && ownBrand && price < 9);

/** The service does not have the receipts of the small shops, which are brand 2. */
const receiptStores = shopStores.filter(({ brand }) => brand !== "2");

/** A purchase every few days. The same number always gives the same receipt. */
function createReceipt(member: Member, number: number): Receipt {
  const stores = receiptStores.filter(({ province }) => province === member.address.provinceCode);
  const lines = Array.from({ length: 3 + ((number * 5) % 11) }, (_, index) => {
    const product = basket[(number * 131 + index * 67) % basket.length];
    const quantity = 1 + ((number + index) % 3 === 0 ? 1 : 0);
    return { product, quantity, price: round((product.offerPrice ?? product.price) * quantity) };
  });
  return {
    id: member.id * 100 + number,
    store: stores.find(({ id }) => id === member.store && number % 4 !== 0) ?? stores[number % stores.length],
    soldAt: dayFromToday(-2 - number * 5)
      .hour(10 + (number % 10))
      .minute((number * 17) % 60)
      .toISOString(),
    lines,
    total: round(lines.reduce((sum, { price }) => sum + price, 0)),
    isPaidByCard: number % 3 !== 1,
  };
}

const receiptsOf = (member: Member, count: number) =>
  Array.from({ length: count }, (_, number) => createReceipt(member, number));

/** Each member's receipts by the member's id, newest first. */
export const createReceipts = ([empar, joan, lucia, vicent, nuria]: Member[]): Record<number, Receipt[]> => ({
  [empar.id]: receiptsOf(empar, 26),
  [joan.id]: receiptsOf(joan, 7),
  [lucia.id]: [],
  [vicent.id]: receiptsOf(vicent, 3),
  [nuria.id]: receiptsOf(nuria, 1),
});
