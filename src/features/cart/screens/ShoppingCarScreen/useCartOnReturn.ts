import { useEffect } from "react";
import { dayjs } from "#/core/model/dayjs";
import { onAppStateChange } from "#/platform/appState";
import { refreshShoppingCart } from "../../services/storedCart";

/**
 * Loads the cart again when somebody returns to the app in another hour than they left it. Another device may have
 * changed the cart meanwhile, and the next step would undo that.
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
