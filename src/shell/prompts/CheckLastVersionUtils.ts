import { isVersionBelow } from "#/core/model/isVersionBelow";
import { goBack } from "#/core/navigation/navigationRef";
import { areHomeTabsInFront } from "#/core/navigation/startQuestions";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { BuildConfig } from "#/platform/buildConfig";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { openStorePage } from "./openStorePage";
import { waitForDialog } from "./waitForDialog";

const { VersionCheck } = OriginalStorageModel;

const checkLastVersionUtils = {
  /**
   * Offers a newer version of the app, once for each that is announced; not at a start that has led past the home tabs.
   */
  async showDialogForLastVersionIfNeeded(): Promise<void> {
    const { lastVersion } = await VersionCheck.loadFromStorage();
    const version = RemoteConfig.getNewVersionUpload();
    const isNews = version !== "" && version !== lastVersion;
    if (!isNews || !areHomeTabsInFront() || !isVersionBelow(BuildConfig.APP_BUNDLE_VERSION_NAME, version)) return;
    await VersionCheck.saveIntoStorage({ lastVersion: version });

    await waitForDialog((end) => {
      // The dialog stays: who comes back from the store without the update can still cancel.
      const update = () => {
        openStorePage(RemoteConfig.getNewVersionUploadUrl());
        end();
      };
      const cancel = () => {
        goBack();
        end();
      };
      DialogUtils.showCompleteNotificationDialog(
        TR(I18nConstants.TR_NOMBRE_APP),
        RemoteConfig.getNewVersionUploadText(),
        update,
        TR(I18nConstants.TR_ACTUALIZAR),
        cancel,
        false,
      );
    });
  },
};

export const CheckLastVersionUtils = { getInstance: () => checkLastVersionUtils };
