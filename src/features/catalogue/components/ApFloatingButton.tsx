import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { useAppModeOrder } from "#/features/cart/hooks/useAppModeOrder";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { useScreenEnd } from "#/ui/layout/Screen";
import { shadows } from "#/ui/theme/shadows";
import { OBButton } from "#/ui/widgets/OBButton";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";

/** Ends the adding of products to a placed order. Draws nothing at other times. */
export function ApFloatingButton() {
  if (!useAppModeOrder()) return null;
  return (
    <FloatingBottomView>
      <OBButton
        text={TR(I18nConstants.TR_FINALIZAR)}
        onPress={() => navigate(EModalConstants.ADD_PRODUCTS_TO_MY_SHOPPING_CONFIRM_UPDATE)}
        style={shadows.floatButton}
      />
    </FloatingBottomView>
  );
}

/** The room that a list leaves after its last entry: more where the button floats over it. */
export const useEndWithButton = (isApMode: boolean) => useScreenEnd() + (isApMode ? 80 : 0);

/** Keeps its children above the lower edge of the screen, over what scrolls there. */
export function FloatingBottomView({ children }: { children: ReactNode }) {
  return (
    <View style={styles.place}>
      {children}
      <OBSafeAreaView top={false} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: "absolute", bottom: 15, left: 15, right: 15, alignItems: "center", pointerEvents: "box-none" },
});
