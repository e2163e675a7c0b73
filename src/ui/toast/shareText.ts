import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { type Shared, share } from "#/platform/share";
import { OBToast } from "./OBToast";

/** Lets the member choose whom to send a text. Browsers without a share sheet copy it, and the member is told so. */
export async function shareText(text: Shared): Promise<void> {
  if (await share(text)) OBToast.show(TR(I18nConstants.TR_COPIADO));
}
