/** What a promotion of the online store applies to. */
export enum EApplicationTargetType {
  SECTIONS = 3,
  LOTES_DE_PRODUCTOS = 5,
  /** A savings bundle: buying all its products earns the discount. */
  PACKS_LOTE_AHORRO = 11,
}
