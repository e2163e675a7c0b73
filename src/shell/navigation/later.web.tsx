import { useNavigation } from "@react-navigation/native";
import { use, useEffect, useEffectEvent, useState } from "react";
import { goBack } from "#/core/navigation/navigationRef";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { fetchTapPictures } from "./fetchTapPictures";
import type { Load } from "./Load";
import type { LaterRoute } from "./laterScreens";

type Screens = Record<LaterRoute, Load>;

let fetched: Promise<Screens | undefined> | undefined;
/**
 * Set once they have arrived. A screen then opens without a promise: even a settled one would first show an empty page.
 */
let screens: Screens | undefined;

/** In one chunk, as the bundler would put what two chunks share into the start. Undefined when it does not arrive. */
function fetchScreens() {
  fetched ??= import("./laterScreens").then(
    ({ laterScreens }) => {
      screens = laterScreens;
      return screens;
    },
    (failure) => {
      if (__DEV__) console.error(failure);
      return undefined;
    },
  );
  return fetched;
}

const forgetFailure = () => {
  fetched = undefined;
};

/** Says that the connection failed, and closes the screen. A tab stays behind the others until it is opened again. */
function Unreachable({ onOpenAgain }: { onOpenAgain: () => void }) {
  const navigation = useNavigation();
  const openAgain = useEffectEvent(onOpenAgain);

  useEffect(() => {
    let stopListening = () => {};
    DialogUtils.showGeneralConnectionErrorModal(undefined, undefined, () => {
      goBack();
      stopListening = navigation.addListener("focus", () => openAgain());
    });
    return () => {
      stopListening();
      forgetFailure();
    };
  }, [navigation]);
  return null;
}

function LaterScreen({ name, ...props }: { name: LaterRoute }) {
  const [fetching, setFetching] = useState(fetchScreens);
  const Screen = (screens ?? use(fetching))?.[name]();

  function fetchAgain() {
    forgetFailure();
    setFetching(fetchScreens());
  }
  return Screen ? <Screen {...props} /> : <Unreachable onOpenAgain={fetchAgain} />;
}

/** A screen that the start does without. After a failure the next opening fetches it again. */
export function later(name: LaterRoute): Load {
  const renderScreen = (props: object) => <LaterScreen {...props} name={name} />;
  return () => renderScreen;
}

const HOME_LOADS_MS = 1000;

/** Leaves the home the time to load first. */
export const fetchLaterScreens = () =>
  void setTimeout(async () => {
    if (!(await fetchScreens())) forgetFailure();
    fetchTapPictures();
  }, HOME_LOADS_MS);
