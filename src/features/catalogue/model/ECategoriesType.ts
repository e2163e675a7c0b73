/** What an entry of the category menu is; the store has values of its own for categories. */
export enum ECategoriesType {
  GROUP_TYPE = -1,
}
