import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { isUserLogged } from "#/core/state/isUserLogged";

const { NewsShowed } = OriginalStorageModel;

/** Presents the next-voucher screen once to members who had the app before that screen. */
export async function openNextVoucherNewsDescriptionModalIfNeeded(): Promise<void> {
  const isLogged = isUserLogged();
  const { nextGiftVoucherShowedFix } = await NewsShowed.loadFromStorage();
  if (nextGiftVoucherShowedFix || !isLogged) return;
  await NewsShowed.saveIntoStorage({ nextGiftVoucherShowedFix: true });
  await new Promise<void>((onClose) => navigate(EModalConstants.NEXT_VOUCHER_NEWS_DESCRIPTION_MODAL, { onClose }));
}
