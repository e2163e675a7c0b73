/** Where a product's detail was opened from. */
export enum ProductOrigin {
  MIS_CUPONES_AHORRO,
  MIS_FAVORITOS,
  TIENDA,
  LIST,
}
