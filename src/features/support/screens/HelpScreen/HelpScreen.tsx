import { useEffect } from "react";
import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { BuildConfig } from "#/platform/buildConfig";
import { Screen } from "#/ui/layout/Screen";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { WebPage } from "#/ui/widgets/WebPage";
import { TaskGetVideoTutorials } from "../../api/TaskGetVideoTutorials";

/** The help pages of the chain's web site. */
export function HelpScreen() {
  useEffect(() => {
    // The page shows the videos itself; loading their list only stores it on the device. The new member service has no
    // such list, and would treat the call as one without a login.
    if (!usesNewService()) new TaskGetVideoTutorials().executeAsPromise().catch(() => {});
  }, []);

  return (
    <Screen toolbar={<OBToolbar title="" />} holdsPage>
      <WebPage source={{ uri: BuildConfig.URL_HELP_SECTION }} showsVerticalScrollIndicator={false} />
      <OBSafeAreaView top={false} />
    </Screen>
  );
}
