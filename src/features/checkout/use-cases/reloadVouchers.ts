import { ChequesService } from "#/features/vouchers/services/ChequesService";
import { asUserUpdateMyCheques, endChequesLoading } from "#/features/vouchers/use-cases/userCheques";

/** After an order, which may have used up some of them. */
export async function reloadVouchers() {
  await asUserUpdateMyCheques().catch(() => {});
  endChequesLoading();
  await ChequesService.getInstance().loadTolCoupons();
}
