import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { AppStore } from "#/core/state/AppStore";
import { EChanelCode } from "../model/EChanelCode";

const { ChangeChanelDialogShowed } = OriginalStorageModel;

/** Asks a member who gets letters to change to the app, once; a member without any channel, at each start. */
export async function openOnlineChannelRequestScreenIfNeeded(): Promise<void> {
  const codigoCanal = AppStore.getState().UserReducer.userData?.configuracion.codigoCanal;
  const { showed } = await ChangeChanelDialogShowed.loadFromStorage();
  if (codigoCanal && (codigoCanal !== EChanelCode.ORDINARY || showed)) return;
  await ChangeChanelDialogShowed.saveIntoStorage({ showed: true });
  await new Promise<void>((onClose) => navigate(EScreenConstants.ONLINE_CHANNEL_REQUEST_SCREEN, { onClose }));
}
