import { Dimensions, useWindowDimensions } from "react-native";
import { isTablet } from "#/platform/device";

const WIDEST_PHONE_LAYOUT = 700;

/** Whether product grids are laid out for a tablet. */
const tabletUtils = {
  isTablet: (width = Dimensions.get("window").width) => width > WIDEST_PHONE_LAYOUT && isTablet(),
  getMaxColumns: (width?: number) => (tabletUtils.isTablet(width) ? 3 : 2),
};

export const TabletUtils = { ...tabletUtils, getInstance: () => tabletUtils };

/** The columns of a product grid, also after the app has become narrower or wider beside another one. */
export const useMaxColumns = () => tabletUtils.getMaxColumns(useWindowDimensions().width);
