/** The online store's payment methods. */
export enum ETolCardMethod {
  REDSYS = 1,
  DIRECT_DEBIT = 2,
  PAYTEF_CARD = 3,
  CLIENT_VISA = 4,
  ADD_ON_PAYMENTS = 5,
  SIMULATED = 6,
  DIRECT = 7,
}
