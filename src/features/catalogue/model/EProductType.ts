/** How the online store sells a product. */
export enum EProductType {
  UNIDAD = 1,
  PESO = 2,
  PESO_UNIDAD = 3,
}
