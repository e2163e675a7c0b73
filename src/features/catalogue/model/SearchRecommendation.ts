/** A search offered while the user types. */
export interface SearchRecommendation {
  /** The text shown. */
  tag: string;
  /** The search text that it stands for. */
  query: string;
}
