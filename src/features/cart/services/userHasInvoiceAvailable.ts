import { AppStore } from "#/core/state/AppStore";
import type { TolUser } from "#/core/state/TolUserDataReducer";

/** Whether the member wants invoices. Without a user the one in the state counts. */
export const userHasInvoiceAvailable = (
  { tolApplicationPreferences }: Pick<TolUser, "tolApplicationPreferences"> = AppStore.getState().TolUserDataReducer,
) => Boolean(tolApplicationPreferences?.wantInvoice);
