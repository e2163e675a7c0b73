import { dayjs } from "#/core/model/dayjs";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { isEcoTicketActive } from "../services/isEcoTicketActive";

const { ChangeEcoTicketShowed } = OriginalStorageModel;
const { CHANGE_TO_ECO_TICKET_REQUEST_MODAL, CHANGE_TO_ECO_TICKET_REQUEST_SUCCESS_MODAL } = EModalConstants;

/** Asks a member who gets paper receipts to change to digital ones: once a month, as many times as the chain allows. */
export async function openOnlineTicketRequestScreenIfNeeded(): Promise<void> {
  const { lastDateShowed, showCount = 0 } = await ChangeEcoTicketShowed.loadFromStorage();
  const wasShownThisMonth = !!lastDateShowed && dayjs(lastDateShowed).isSame(dayjs(), "month");
  const isUsedUp = showCount >= RemoteConfig.getInstance().getMaxNumberOfOnlineTicketRequest();
  if (isEcoTicketActive() || wasShownThisMonth || isUsedUp) return;

  ChangeEcoTicketShowed.saveIntoStorage({ lastDateShowed: new Date(), showCount: showCount + 1 }).catch(() => {});
  await new Promise<void>((onClose) => navigate(CHANGE_TO_ECO_TICKET_REQUEST_MODAL, { onClose }));
  if (!isEcoTicketActive()) return;
  await new Promise<void>((onClose) => navigate(CHANGE_TO_ECO_TICKET_REQUEST_SUCCESS_MODAL, { onClose }));
}
