import type { TolProduct } from "./TolProduct";

export interface ProductListPage {
  data: TolProduct[];
  hasMore: boolean;
  totalItems: number;
}
