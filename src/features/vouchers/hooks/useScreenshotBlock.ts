import { useEffect } from "react";
import { allowScreenshots, blockScreenshots } from "#/platform/screenshots";

/** Screens with a voucher's code, one above the other. */
let openScreens = 0;

/** Keeps the app out of screenshots until the last screen with a voucher's code has closed. */
export function useScreenshotBlock() {
  useEffect(() => {
    openScreens += 1;
    blockScreenshots().catch(() => {});
    return () => {
      openScreens -= 1;
      if (openScreens === 0) allowScreenshots().catch(() => {});
    };
  }, []);
}
