import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { AppStore } from "#/core/state/AppStore";
import type { TolUser } from "#/core/state/TolUserDataReducer";
import { CommonUtils } from "#/ui/format/CommonUtils";

const { ShownModalsDates } = OriginalStorageModel;

/** Whether the member wants invoices. */
export const userHasInvoiceAvailable = (
  { tolApplicationPreferences }: Pick<TolUser, "tolApplicationPreferences"> = AppStore.getState().TolUserDataReducer,
) => Boolean(tolApplicationPreferences?.wantInvoice);

/** Tells a member who wants invoices what these exclude, once a day at most. Ends once the modal has closed. */
export async function openInvoiceAdviceModalIfNeeded(): Promise<void> {
  const { showInvoiceAdviceModal } = await ShownModalsDates.loadFromStorage();
  const now = new Date();
  if (!userHasInvoiceAvailable() || CommonUtils.isSameDay(showInvoiceAdviceModal, now)) return;
  await ShownModalsDates.saveIntoStorage({ showInvoiceAdviceModal: now });
  await new Promise<void>((onClose) => navigate(EModalConstants.INVOICE_ADVICE_MODAL, { onClose }));
}
