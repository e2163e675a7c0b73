import { createMMKV } from "react-native-mmkv";
import { isDayOver } from "./appState";
import type { PushPayload } from "./PushPayload";

/** A link or notification that was tapped outside the app; `{}` for none. */
type Opened = { link?: string; push?: PushPayload };

const ITEM = "opened";
const store = createMMKV({ id: "restart" });

let isInMaintenance = false;
/** What the last run has left to this one; undefined if the link that the system tells still counts. */
let fromLastRun: Opened | undefined;
/** What this run leaves to the next one. Undefined until it has been told its link: the next one is then told the same. */
let forNextRun: Opened | undefined;

/**
 * Follows what was tapped, unless the app restarts first, as it does after a day and after maintenance: then its next
 * run follows it.
 */
export function follow(opened: Opened, open: () => void) {
  if (isInMaintenance || isDayOver()) forNextRun = opened;
  else open();
}

export function beginMaintenance() {
  isInMaintenance = true;
}

/** Comes if the app opens without a restart, or when its window closes. */
export function endMaintenance() {
  isInMaintenance = false;
  forNextRun = {};
}

/** Comes right before a restart, which clears the memory. */
export function leaveToNextRun() {
  const opened = forNextRun ?? fromLastRun;
  if (opened) store.set(ITEM, JSON.stringify(opened));
}

/** Comes first in each window, as Android's next one has a link of its own, or none. */
export function takeFromLastRun() {
  const text = store.getString(ITEM);
  store.remove(ITEM);
  fromLastRun = text ? JSON.parse(text) : undefined;
  forNextRun = undefined;
}

export const leftByLastRun = () => fromLastRun;

/** Comes when this run is told the link that started it: the next one is not to follow it again. */
export function noteLaunchLinkTold() {
  forNextRun ??= {};
}

/** Each time the home tabs open anew, they ask for the link that started the app. Now there is none left in this window. */
export function forgetLaunchLink() {
  fromLastRun = {};
}
