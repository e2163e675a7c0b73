import { dayFromToday } from "./days.ts";
import type { Member } from "./members.ts";
import { ownProduct } from "./shopData.ts";

export type ListLine = { productId: number; quantity: number; remarks: string; trackingFields: object };

export type ShoppingList = {
  id: number;
  memberId: number;
  name: string;
  remarks: string;
  createdAt: string;
  lines: ListLine[];
};

/** The quick list: words to turn into products later. */
export type QuickList = { id: number; name: string; items: { id: number; name: string; purchased: boolean }[] };

export type Lists = {
  /** Newest first. */
  lists: ShoppingList[];
  /** By member. One that is missing is created when it is first requested. */
  quickLists: Record<number, QuickList | undefined>;
  nextId: number;
};

const LISTS: [name: string, daysAgo: number, products: [name: string, quantity: number, remarks?: string][]][] = [
  [
    "Paella del domingo",
    3,
    [
      ["Arroz redondo", 1],
      ["Caldo de paella", 1],
      ["Pechuga de pollo entera", 1],
      ["Garrofón", 2],
      ["Azafrán en hebras", 1],
    ],
  ],
  [
    "Desayunos",
    20,
    [
      ["Leche semidesnatada", 6],
      ["Café molido natural", 2],
      ["Galletas María", 1],
      ["Pan de molde integral", 1],
      ["Miel de azahar", 1],
      ["Yogur griego natural", 2],
      ["Zumo de naranja exprimido refrigerado", 1],
    ],
  ],
  [
    "Cumpleaños de Pau",
    64,
    [
      ["Pizza jamón y queso", 3],
      ["Refresco de cola", 2],
      ["Helado de turrón", 1],
    ],
  ],
];

export function createLists([{ id: memberId }]: Member[]): Lists {
  return {
    lists: LISTS.map(([name, daysAgo, products], index) => ({
      id: 88103 - index,
      memberId,
      name,
      remarks: "",
      createdAt: dayFromToday(-daysAgo).hour(18).toISOString(),
      lines: products.map(([product, quantity, remarks = ""]) => ({
        productId: ownProduct(product).id,
        quantity,
        remarks,
        trackingFields: {},
      })),
    })),
    quickLists: {
      [memberId]: {
        id: 5101,
        name: "",
        items: ["leche", "pan de molde", "tomates", "café"].map((name, index) => ({
          id: 91 + index,
          name,
          purchased: false,
        })),
      },
    },
    nextId: 88201,
  };
}
