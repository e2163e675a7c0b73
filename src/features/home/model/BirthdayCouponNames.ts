/** The names by which the club's birthday coupons are known. */
export const BirthdayCouponNames = {
  ES_V1: "Feliz cumpleaños",
  CA_V1: "Feliç Aniversari",
  ES_V2: "Juntos organizamos un gran cumple para ti",
  CA_V2: "Junts t'organitzem un gran aniversari",
} as const;
