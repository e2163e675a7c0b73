interface SalePeriod {
  start: string;
  end: string;
  literal: string;
  literal_va: string;
}

/** The period in which a member chooses next month's favourite products. Days are written "YYYY-MM-DD". */
export interface FavoritesPermisions {
  id: number;
  /** The member can choose today. */
  editable: boolean;
  current_favourites: number;
  max_favourites: number;
  edit_period: { start: string; end: string };
  sale_period: SalePeriod;
  previous_sale_period: SalePeriod;
}
