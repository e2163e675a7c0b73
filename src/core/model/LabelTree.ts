/** The online store's texts, found by the segments of their keys. */
export interface LabelTree {
  [segment: string]: string | LabelTree;
}
