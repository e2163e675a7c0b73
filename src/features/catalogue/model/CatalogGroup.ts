/** A thematic group of products, as the online store answers it. */
export interface CatalogGroup {
  code: string;
  name: string;
  url?: string;
  subgroups?: CatalogGroup[];
}
