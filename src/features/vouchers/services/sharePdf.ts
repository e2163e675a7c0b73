import { watchScreen } from "#/core/navigation/watchScreen";
import { downloadFile, removeFile } from "#/platform/files";
import { shareFile } from "#/platform/share";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { CommonUtils } from "#/ui/format/CommonUtils";

/** What follows "?" holds the member's pass, which must not become part of the file's name. */
const nameOf = (address: string) => address.split(/[?#]/)[0].split("/").at(-1) ?? "";

/** Opens the system's share sheet for a receipt, if its screen is still in front. The file is deleted afterwards. */
export async function sharePdf(address: string): Promise<void> {
  const isStillInFront = watchScreen();
  const path = await downloadFile(address, nameOf(address)).catch(() => undefined);
  if (!path) return;
  try {
    if (isStillInFront()) await shareFile(path);
  } catch (failure) {
    DialogUtils.showDialog(CommonUtils.returnAsError(failure).message);
  } finally {
    removeFile(path);
  }
}
