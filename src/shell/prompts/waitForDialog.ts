import { navigationRef } from "#/core/navigation/navigationRef";

const openRoutes = () => (navigationRef.getRootState()?.routes ?? []) as { key: string; params?: object }[];

/**
 * Opens a dialog and waits until one of its buttons calls `end`. The wait also ends when the dialog goes in another way,
 * as by Android's back button, or when another message takes its place.
 */
export function waitForDialog(open: (end: () => void) => void): Promise<void> {
  return new Promise((resolve) => {
    open(end);
    const dialog = openRoutes().at(-1);
    const isOpen = () => openRoutes().some(({ key, params }) => key === dialog?.key && params === dialog.params);
    const stopListening = navigationRef.addListener("state", () => {
      if (!isOpen()) end();
    });

    function end() {
      stopListening();
      resolve();
    }
  });
}
