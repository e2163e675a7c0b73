/** What an entry of the online store's category menu stands for. */
export enum EShoppingCategoryType {
  GROUP = -1,
  CATEGORY = 0,
  BOUNDLES = 1,
}
