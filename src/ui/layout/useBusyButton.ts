import type { RefObject } from "react";
import type { View } from "react-native";

/** Whether a button that waits for its own action is switched off. */
export const useBusyButton = (_button: RefObject<View | null>, isBusy: boolean) => isBusy;
