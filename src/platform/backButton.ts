import { BackHandler } from "react-native";

/** Asks the handler on Android's back button, the last added first. True means that the press is used up. */
export function onBackButton(handler: () => boolean) {
  const subscription = BackHandler.addEventListener("hardwareBackPress", handler);
  return () => subscription.remove();
}
