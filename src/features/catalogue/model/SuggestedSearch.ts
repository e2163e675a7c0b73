/** The searches offered before the user types. */
export interface SuggestedSearch {
  title?: string;
  searchList: string[];
}
