import { whileLoading } from "#/core/state/whileLoading";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import type { SmartList } from "../model/SmartList";
import { TOLSmartListServices } from "./TOLSmartListServices";

/** Takes everything off the quick list, while the app takes no touches. */
export const emptyQuickList = ({ id, name = "" }: SmartList) =>
  whileLoading(() => TOLSmartListServices.getInstance().deleteAllItemsFromList(id, name)).catch(
    DialogUtils.showGeneralConnectionErrorModal,
  );
