import { createMMKV } from "react-native-mmkv";
import { isDayOver } from "./appState";
import type { PushPayload } from "./PushPayload";

/** A link or notification that was tapped outside the app. */
type Opened = { link?: string; push?: PushPayload };

const ITEM = "opened";
const store = createMMKV({ id: "restart" });

let forNextRun: Opened = {};
let fromLastRun: Opened | undefined;

/** Follows what was tapped, unless the app is about to restart, as it does after a day: then its next run follows it. */
export function follow(opened: Opened, open: () => void) {
  if (isDayOver()) forNextRun = opened;
  else open();
}

/** Comes right before a restart, which clears the memory. */
export const leaveToNextRun = () => store.set(ITEM, JSON.stringify(forNextRun));

/** Comes first in each window, as Android's next one has a link of its own, or none. */
export function takeFromLastRun() {
  const text = store.getString(ITEM);
  store.remove(ITEM);
  fromLastRun = text ? JSON.parse(text) : undefined;
}

/** What the last run has left to this one; undefined unless the app has restarted. */
export const leftByLastRun = () => fromLastRun;
