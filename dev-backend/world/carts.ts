import type { Member } from "./members.ts";

export type CartLine = {
  productId: number;
  quantity: number;
  /** How the member wants it prepared at the counter. */
  remarks: string;
  /** Where the app found the product. It is sent back with the line. */
  searchTerm?: string;
  positionList?: number;
  visualizationList?: string;
};

export type StoredCard = {
  id: number;
  method: 1 | 4;
  type: "RUVIZI" | "MC" | "VISA";
  number: string;
  expMonth: string;
  expYear: string;
};

/** What the store remembers of a member's shopping between two visits. */
export type Cart = {
  lines: CartLine[];
  /** Products that are no longer sold. They stay until the member removes them. */
  gone: number[];
  /** Vouchers and discounts on the whole purchase that the member has chosen. */
  coupons: number[];
  /** The store's own coupons that have been used. */
  spentCoupons: number[];
  cards: StoredCard[];
};

/** The chain's own card, which every member has. */
export const ownCardOf = ({ cardNumber }: Member): Omit<StoredCard, "id"> => ({
  method: 4,
  type: "RUVIZI",
  number: `************${cardNumber.slice(-4)}`,
  expMonth: "03",
  expYear: "30",
});

const cardsOf = ([empar]: Member[]): Record<number, StoredCard[]> => ({
  [empar.id]: [
    { id: 7301, method: 1, type: "VISA", number: "************4172", expMonth: "09", expYear: "29" },
    { id: 7302, ...ownCardOf(empar) },
  ],
});

/** Each member's cart by the member's id. */
export const createCarts = (members: Member[]): Record<number, Cart> =>
  Object.fromEntries(
    members.map(({ id }) => [
      id,
      { lines: [], gone: [], coupons: [], spentCoupons: [], cards: cardsOf(members)[id] ?? [] },
    ]),
  );
