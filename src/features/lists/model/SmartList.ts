import type { Id } from "#/core/model/Id";

/** An entry of the quick list: words that the member typed. */
export interface SmartListItem {
  id: Id;
  name: string;
  purchased: boolean;
}

/** The member's quick list. */
export interface SmartList {
  id: Id;
  name: string;
  products: SmartListItem[];
}
