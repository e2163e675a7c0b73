import { RefreshControl, type RefreshControlProps } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";

/** Pulling a list down loads it anew. */
export function OBRefreshControlForList(props: RefreshControlProps) {
  return <RefreshControl tintColor={AppColors.ORANGE_FFEDD7} colors={[AppColors.ORANGE_F8951D]} {...props} />;
}

/** A control ready to be handed to a list. */
OBRefreshControlForList.getRefreshControl = (refreshing: boolean, onRefresh: () => void) => (
  <OBRefreshControlForList refreshing={refreshing} onRefresh={onRefresh} />
);
