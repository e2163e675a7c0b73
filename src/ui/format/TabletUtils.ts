import { Dimensions } from "react-native";
import { isTablet } from "#/platform/device";

const WIDEST_PHONE_LAYOUT = 700;

/** Whether product grids are laid out for a tablet. */
const tabletUtils = {
  isTablet: () => Dimensions.get("window").width > WIDEST_PHONE_LAYOUT && isTablet(),
  getMaxColumns: () => (tabletUtils.isTablet() ? 3 : 2),
};

export const TabletUtils = { ...tabletUtils, getInstance: () => tabletUtils };
