import type { Dayjs } from "#/core/model/dayjs";
import type { Id } from "#/core/model/Id";
import type { TolProduct } from "./TolProduct";

/** A savings bundle: the products to buy together, and when. */
export interface PromotionLoteInfo {
  id: Id;
  title: string;
  products: TolProduct[];
  from?: Dayjs;
  to?: Dayjs;
}
