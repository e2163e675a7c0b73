import type { Id } from "#/core/model/Id";

/** An entry of the online store's category menu, or a catalogue group shown like one. */
export interface ShoppingCategory {
  id: Id;
  nombre: string;
  title: string;
  iconUrl?: string;
  /** -1 for a catalogue group. */
  type: number;
  subcategories?: ShoppingCategory[];
  url?: string;
  h2?: string;
  level?: number;
}
