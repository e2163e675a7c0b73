import { goBack } from "#/core/navigation/navigationRef";
import { areHomeTabsInFront } from "#/core/navigation/startQuestions";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { isDeviceRooted } from "#/platform/rootCheck";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { waitForDialog } from "./waitForDialog";

const { RootCheck } = OriginalStorageModel;

const rootCheckUtils = {
  /** Warns once that the device's system was modified; not at a start that has led past the home tabs. */
  async showModalIfNeeded(): Promise<void> {
    const { isCheck } = await RootCheck.loadFromStorage();
    if (isCheck || !(await isDeviceRooted()) || !areHomeTabsInFront()) return;
    await RootCheck.saveIntoStorage({ isCheck: true });

    const text = TR(I18nConstants.TR_ESTE_DISPOSITIVO_TIENE_EL_SISTEMA_OPERATIVO_MODIFICADO);
    await waitForDialog((end) => {
      const accept = () => {
        goBack();
        end();
      };
      DialogUtils.showDialog(text, accept, undefined, false);
    });
  },
};

export const RootCheckUtils = { getInstance: () => rootCheckUtils };
