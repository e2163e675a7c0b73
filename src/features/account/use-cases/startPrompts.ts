import { dayjs } from "#/core/model/dayjs";
import { SIDE_SERVICE_MS, within } from "#/core/model/within";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { heldMember } from "#/core/state/heldMember";
import { isEcoTicketActive } from "../hooks/memberHooks";
import { EChanelCode } from "../model/ChannelOption";
import { loggedUserExtraInfos } from "../services/startGettingLoggedUserExtraInfos";

const { ChangeChanelDialogShowed } = OriginalStorageModel;

/** Asks a member who gets letters to change to the app, once; a member without any channel, at each start. */
export async function openOnlineChannelRequestScreenIfNeeded(): Promise<void> {
  const codigoCanal = heldMember()?.configuracion.codigoCanal;
  const { showed } = await ChangeChanelDialogShowed.loadFromStorage();
  if (codigoCanal && (codigoCanal !== EChanelCode.ORDINARY || showed)) return;
  await ChangeChanelDialogShowed.saveIntoStorage({ showed: true });
  await new Promise<void>((onClose) => navigate(EScreenConstants.ONLINE_CHANNEL_REQUEST_SCREEN, { onClose }));
}

const { ChangeEcoTicketShowed } = OriginalStorageModel;
const { CHANGE_TO_ECO_TICKET_REQUEST_MODAL, CHANGE_TO_ECO_TICKET_REQUEST_SUCCESS_MODAL } = EModalConstants;

/** Asks a member who gets paper receipts to change to digital ones: once a month, as many times as the chain allows. */
export async function openOnlineTicketRequestScreenIfNeeded(): Promise<void> {
  const { lastDateShowed, showCount = 0 } = await ChangeEcoTicketShowed.loadFromStorage();
  const wasShownThisMonth = !!lastDateShowed && dayjs(lastDateShowed).isSame(dayjs(), "month");
  const isUsedUp = showCount >= RemoteConfig.getMaxNumberOfOnlineTicketRequest();
  if (isEcoTicketActive() || wasShownThisMonth || isUsedUp) return;

  ChangeEcoTicketShowed.saveIntoStorage({ lastDateShowed: new Date(), showCount: showCount + 1 }).catch(() => {});
  await new Promise<void>((onClose) => navigate(CHANGE_TO_ECO_TICKET_REQUEST_MODAL, { onClose }));
  if (!isEcoTicketActive()) return;
  await new Promise<void>((onClose) => navigate(CHANGE_TO_ECO_TICKET_REQUEST_SUCCESS_MODAL, { onClose }));
}

const DAYS_TO_GET_A_CODE = 3;

/** Offers help to a member who still has no member code some days after signing up. */
export async function openUserIssueModalIfNeeded(): Promise<void> {
  if (heldMember()?.codigoSocio) return;
  // The member may have got their member code since the last start.
  await within(SIDE_SERVICE_MS, loggedUserExtraInfos());
  const member = heldMember();
  const signUp = member?.datosInternos.fechaCreacion;
  if (!signUp || member.codigoSocio) return;
  if (!dayjs(signUp).add(DAYS_TO_GET_A_CODE, "day").isBefore(dayjs(), "day")) return;
  await new Promise<void>((onClose) => navigate(EModalConstants.USER_ISSUES_MODAL, { onClose }));
}
