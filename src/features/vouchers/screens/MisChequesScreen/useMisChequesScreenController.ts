import { delay } from "es-toolkit/promise/delay";
import { useEffect, useEffectEvent, useState } from "react";
import { useNotificationsRequest } from "#/features/offers/hooks/useNotificationsRequest";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { isReviewAvailable, requestStoreReview } from "#/platform/storeReview";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useLoad } from "#/ui/layout/useLoad";
import { userChequesRepository } from "../../data/userChequesRepository";
import { useScreenshotBlock } from "../../hooks/useScreenshotBlock";
import { useChequesReducer } from "../../hooks/vouchers";
import { endChequesLoading, loadVouchers } from "../../use-cases/userCheques";

const REVIEW_DELAY_MS = 1000;

/** How long a member at the till waits for a code that the app knows already. */
const PATIENCE_MS = 2000;

async function askForReview() {
  if (!(await isReviewAvailable())) return;
  await delay(REVIEW_DELAY_MS);
  await requestStoreReview();
}

export function useMisChequesScreenController(openAppRating = false) {
  const { chequesList, lastCheque, processingCheques } = useChequesReducer();
  const [isOld] = useState(userChequesRepository.isHistoryOld);
  const { isLoading, isRefreshing, failure, reload } = useLoad(
    () => loadVouchers().finally(endChequesLoading),
    "",
    DialogUtils.showGeneralConnectionErrorModal,
    // With `openAppRating` the member comes from the news of a new voucher, which the state may not hold yet.
    chequesList.length > 0 && !isOld && !openAppRating,
  );
  const [isSlow, setIsSlow] = useState(false);

  const open = useEffectEvent(() => {
    if (openAppRating) askForReview().catch(() => {});
  });
  useEffect(() => {
    open();
    const patience = setTimeout(setIsSlow, PATIENCE_MS, true);
    return () => clearTimeout(patience);
  }, []);
  useScreenshotBlock();
  useNotificationsRequest(
    TR(I18nConstants.TR_QUIERES_QUR_TE_AVISEMOS_CADA_MES_CUANDO_TENGAS_DISPONIBLE_TU_NUEVO_CHEQUE),
  );

  return {
    chequesList,
    initialLoading: isLoading,
    hasFailed: failure !== undefined,
    /** Whether to show the code alone, as the home page has loaded it, or as the device stored it last. */
    isCodeAhead: !!lastCheque?.ncorof && !processingCheques && (failure !== undefined || (isLoading && isSlow)),
    refreshing: isRefreshing,
    reload,
  };
}
