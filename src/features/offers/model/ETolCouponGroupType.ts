export enum ETolCouponGroupType {
  OfertaDelDia = "OD",
  CuponCampanyaFavoritos = "CC",
  CuponChequeRegalo = "CR",
  CuponMarketingRelacional = "MKT",
}
