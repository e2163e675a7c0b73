import { dayFromToday, monthFromNow } from "./days.ts";
import type { Member } from "./members.ts";
import { ownProduct, type ShopProduct } from "./shopData.ts";

/** A month's gift voucher. */
export type Voucher = {
  /** Full code. The online store knows the voucher as the coupon `{code}#{identity document}`. */
  code: string;
  /** What the member shows at the till. */
  shortCode: string;
  /** First day of the month whose purchases earned it, YYYY-MM-DD. */
  month: string;
  monthlyDiscount: number;
  /** The part earned with growing discounts. */
  growth: number;
  /** The part that was paid into the member's share of the cooperative. */
  contribution?: number;
  expiresOn: string;
  /** The day on which it was used, in a shop or for an online order. */
  redeemedOn?: string;
};

/** What the purchases of this month have earned so far. */
export type VoucherProgress = {
  purchases: number;
  percentage: number;
  earned: number;
  toMinimum: number;
  toFirstLevel: number;
  toSecondLevel: number;
  /** The amount of last month's voucher, until it has been issued. */
  lastMonth: number;
  updatedAt: string;
};

export type GrowthLine = { id: number; product: ShopProduct; discount: number; uses: number };

export type VoucherAccount = {
  /** Newest first. */
  vouchers: Voucher[];
  progress?: VoucherProgress;
  /** The products behind the newest voucher's growth part. */
  growthLines: GrowthLine[];
  /** Whether the new month's voucher is still being calculated. */
  isPreparing?: boolean;
};

export const voucherAmount = ({ monthlyDiscount, growth }: Voucher) =>
  Math.round((monthlyDiscount + growth) * 100) / 100;

/** Monthly discount and growth part, newest first. */
const EMPAR = [
  [11.2, 7.2],
  [9.35, 6.4],
  [13.05, 8.05],
  [6.1, 3.5],
  [10.4, 5.15],
  [12.75, 9.3],
  [8.9, 4.45],
  [14.2, 7.85],
  [7.65, 2.95],
  [9.8, 6.1],
  [11.55, 5.7],
  [13.4, 8.2],
  [8.25, 3.9],
  [10.95, 4.6],
];
const JOAN = [
  [5.4, 3.1],
  [7.25, 2.05],
];

const NURIA = [
  [4.2, 1.35],
  [6.05, 2.1],
];

/** `monthsAgo` says how old the newest one is. The newest ones, as many as `open`, have not been used yet. */
function vouchersOf(member: Member, amounts: number[][], monthsAgo: number, open: number): Voucher[] {
  return amounts.map(([monthlyDiscount, growth], index) => {
    const month = monthFromNow(-monthsAgo - index);
    const number = `${member.id % 1000}${month.format("YYMM")}`;
    const isRedeemed = index >= open;
    return {
      code: `2980${number}${String(index).padStart(2, "0")}`,
      shortCode: number.slice(-6),
      month: month.format("YYYY-MM-DD"),
      monthlyDiscount,
      growth,
      contribution: index === 5 ? 3 : undefined,
      expiresOn: month.add(3, "month").endOf("month").format("YYYY-MM-DD"),
      redeemedOn: isRedeemed
        ? month
            .add(1, "month")
            .date(8 + index)
            .format("YYYY-MM-DD")
        : undefined,
    };
  });
}

const growthLines = (products: [name: string, discount: number, uses: number][]): GrowthLine[] =>
  products.map(([name, discount, uses], index) => ({ id: 7100 + index, product: ownProduct(name), discount, uses }));

/** Each member's vouchers by the member's id. */
export function createVouchers([empar, joan, lucia, vicent, nuria]: Member[]): Record<number, VoucherAccount> {
  const updatedAt = dayFromToday(-1).hour(19).minute(42).format("YYYY-MM-DD HH:mm:ss");
  return {
    [empar.id]: {
      vouchers: vouchersOf(empar, EMPAR, 1, 2),
      progress: {
        purchases: 412.6,
        percentage: 0.75,
        earned: 6.84,
        toMinimum: 0,
        toFirstLevel: 0,
        toSecondLevel: 87.4,
        lastMonth: 0,
        updatedAt,
      },
      growthLines: growthLines([
        ["Café molido natural", 1.68, 3],
        ["Yogur griego natural", 1.62, 4],
        ["Salmón ahumado en lonchas", 1.52, 2],
        ["Miel de azahar", 1.16, 1],
        ["Pan de molde integral", 1.22, 5],
      ]),
    },
    [joan.id]: {
      vouchers: vouchersOf(joan, JOAN, 2, 1),
      progress: {
        purchases: 96.15,
        percentage: 0,
        earned: 1.2,
        toMinimum: 0.8,
        toFirstLevel: 53.85,
        toSecondLevel: 403.85,
        lastMonth: 6.35,
        updatedAt,
      },
      growthLines: [],
    },
    [lucia.id]: { vouchers: [], growthLines: [] },
    [vicent.id]: { vouchers: [], growthLines: [] },
    // Her last open voucher ends with this month.
    [nuria.id]: { vouchers: vouchersOf(nuria, NURIA, 3, 1), growthLines: [], isPreparing: true },
  };
}
