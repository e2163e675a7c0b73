/** A product on its way into the cart, as the online store takes it in. */
export interface NewCartLine {
  id: number;
  quantity: number;
  /** The preparation note. */
  remarks: string;
  searchTerm?: string;
  positionList?: number;
  visualizationList?: string;
}
