import { useEffect } from "react";
import { AppStore } from "#/core/state/AppStore";
import { MasterDataSliceActions, NFCStatus } from "#/core/state/MasterDataReducer";
import { UserSliceActions } from "#/core/state/UserReducer";
import { currentAppState, onAppStateChange } from "#/platform/appState";
import { platformWord } from "#/platform/device";
import { isNfcOn, startNfc } from "#/platform/nfc";

let lastAppState = currentAppState();

export async function readNfcStatus() {
  const status = (await isNfcOn()) ? NFCStatus.ON : NFCStatus.OFF;
  AppStore.dispatch(MasterDataSliceActions.manageNfcStatus({ status }));
  AppStore.dispatch(UserSliceActions.onRemoveChequesGuardados({ status }));
}

/** The member may have switched NFC in the system's settings while the app was away. */
function handleAppStateChange(state: string) {
  if (state === "active" && lastAppState !== "active") readNfcStatus().catch(() => {});
  lastAppState = state;
}

/** Finds out whether the device has NFC and keeps its state current. Only Android lets the app use it. */
export function useNfcState() {
  useEffect(() => {
    if (platformWord() !== "android") return;
    let stopListening = () => {};
    let isMounted = true;
    startNfc().then(
      () => {
        AppStore.dispatch(MasterDataSliceActions.updateNfcSupport({ supports: true }));
        readNfcStatus().catch(() => {});
        if (isMounted) stopListening = onAppStateChange(handleAppStateChange);
      },
      () => AppStore.dispatch(MasterDataSliceActions.updateNfcSupport({ supports: false })),
    );
    return () => {
      isMounted = false;
      stopListening();
    };
  }, []);
}
