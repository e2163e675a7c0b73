import { useEffect } from "react";
import { dayjs } from "#/core/model/dayjs";
import { onAppStateChange } from "#/platform/appState";
import { refreshShoppingCart } from "../../services/storedCart";

/**
 * Loads the cart anew when somebody comes back to it in another hour than they left it: another device may have changed
 * it, and the next step would undo that.
 */
export function useCartOnReturn() {
  useEffect(() => {
    let lastSeen = dayjs();
    return onAppStateChange((state) => {
      if (state === "active" && !lastSeen.isSame(dayjs(), "hour")) refreshShoppingCart().catch(() => {});
      lastSeen = dayjs();
    });
  }, []);
}
