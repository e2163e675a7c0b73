/** What the empty search field shows. */
export interface PlaceholderTexts {
  fixedPlaceholder: string;
  /** Shown in turns behind the fixed text. */
  dynamicPlaceholder: string[];
}
