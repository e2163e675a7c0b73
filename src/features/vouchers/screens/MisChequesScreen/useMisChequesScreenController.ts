import { useEffect, useEffectEvent } from "react";
import { useAppSelector } from "#/core/state/AppStore";
import { useNotificationsRequest } from "#/features/offers/hooks/useNotificationsRequest";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { isReviewAvailable, requestStoreReview } from "#/platform/storeReview";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useLoad } from "#/ui/layout/useLoad";
import { useScreenshotBlock } from "../../hooks/useScreenshotBlock";
import { asUserUpdateMyCheques, endChequesLoading } from "../../use-cases/userCheques";

const REVIEW_DELAY_MS = 1000;

async function askForReview() {
  if (!(await isReviewAvailable())) return;
  await new Promise((done) => setTimeout(done, REVIEW_DELAY_MS));
  await requestStoreReview();
}

export function useMisChequesScreenController(openAppRating = false) {
  const { chequesList, lastCheque, processingCheques } = useAppSelector((state) => state.ChequesReducer);
  const { isLoading, isRefreshing, failure, reload } = useLoad(
    () => asUserUpdateMyCheques().finally(endChequesLoading),
    "",
    DialogUtils.showGeneralConnectionErrorModal,
    chequesList.length > 0,
  );

  const open = useEffectEvent(() => {
    if (openAppRating) askForReview().catch(() => {});
  });
  useEffect(() => open(), []);
  useScreenshotBlock();
  useNotificationsRequest(
    TR(I18nConstants.TR_QUIERES_QUR_TE_AVISEMOS_CADA_MES_CUANDO_TENGAS_DISPONIBLE_TU_NUEVO_CHEQUE),
  );

  return {
    chequesList,
    initialLoading: isLoading,
    hasFailed: failure !== undefined,
    /** The home page has loaded this month's voucher, or the device knows it from last time. */
    hasCode: !!lastCheque?.ncorof && !processingCheques,
    refreshing: isRefreshing,
    reload,
  };
}
