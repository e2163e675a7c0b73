import { type ComponentType, lazy, useEffect } from "react";
import { goBack } from "#/core/navigation/navigationRef";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import type { Load } from "./Load";
import type { LaterRoute } from "./laterScreens";

/** One piece for all: what two pieces share would be fetched with the start. */
const fetchScreens = async () => (await import("./laterScreens")).laterScreens;

/** Says that the connection failed, and closes the screen. */
function Unreachable({ onClose }: { onClose: () => void }) {
  useEffect(() => {
    DialogUtils.showGeneralConnectionErrorModal(undefined, undefined, goBack);
    return onClose;
  }, [onClose]);
  return null;
}

/** A screen that the start does without. After a failure the next opening fetches it again. */
export function later(name: LaterRoute): Load {
  let screen: ComponentType | undefined;
  const forget = () => {
    screen = undefined;
  };
  const renderUnreachable = () => <Unreachable onClose={forget} />;

  async function load() {
    const screens = await fetchScreens().catch((failure) => {
      if (__DEV__) console.error(failure);
    });
    return { default: screens ? screens[name]() : renderUnreachable };
  }
  const currentScreen = () => {
    screen ??= lazy(load);
    return screen;
  };
  const renderScreen = (props: object) => {
    const Screen = currentScreen();
    return <Screen {...props} />;
  };
  return () => renderScreen;
}

const HOME_LOADS_MS = 1000;

/** Leaves the home the time to load first. */
export const fetchLaterScreens = () => void setTimeout(() => fetchScreens().catch(() => {}), HOME_LOADS_MS);
