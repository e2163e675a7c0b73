/** The kind of an online-store offer. */
export enum EPromotionType {
  OFERTA_PACK = 0,
  AHORA_MAS_BARATO = 1,
  RIVIRO_DEDUV = 2,
}
