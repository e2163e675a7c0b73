import type { ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { goBack, goBackAtOnce } from "#/core/navigation/navigationRef";
import { AboveKeyboard } from "#/ui/layout/AboveKeyboard";
import { bodyColumn } from "#/ui/layout/Screen";
import { TopLayer } from "#/ui/overlay/TopLayer";
import { AppColors } from "#/ui/theme/AppColors";
import { OBCard } from "#/ui/widgets/OBCard";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { TapArea } from "./TapArea";

type Props = {
  children?: ReactNode;
  /** True: a tap beside the card closes. False: that tap does nothing and the cross is gone. Absent: only the cross. */
  cancelable?: boolean | null;
  hideBackButton?: boolean;
  /** Takes the place of closing when the tap falls beside the card. */
  onBackgroundPressed?: () => void;
};

/**
 * The frame of function-style modals: a rounded card in the middle of the dimmed screen. Its cross stands beside a title
 * or a picture; content that begins with a text as wide as the card leaves 20 above it.
 */
export function OBModalWrapper({ children, cancelable, hideBackButton, onBackgroundPressed = goBack }: Props) {
  const { top, right, bottom, left } = useSafeAreaInsets();
  const hasCross = !hideBackButton && (cancelable === undefined || cancelable);
  return (
    <TopLayer onEscape={goBackAtOnce} style={styles.dim}>
      <TapArea
        onTap={cancelable ? () => onBackgroundPressed() : undefined}
        style={[styles.fill, { paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left }]}
      >
        <AboveKeyboard style={styles.fill}>
          <ScrollView
            bounces={false}
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.scrollContent}
          >
            <TapArea style={styles.place}>
              <OBCard style={styles.card}>
                {hasCross && (
                  <OBTouchableImage
                    onPress={goBack}
                    style={styles.crossIcon}
                    touchableStyle={styles.cross}
                    touchableProps={{ hitSlop: 10 }}
                  />
                )}
                {children}
              </OBCard>
            </TapArea>
          </ScrollView>
        </AboveKeyboard>
      </TapArea>
    </TopLayer>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dim: { backgroundColor: AppColors.COLOR_BACKGROUND_APP_DIALOG_MODAL },
  scrollContent: { flexGrow: 1, justifyContent: "center", padding: 20 },
  place: { ...bodyColumn },
  card: { paddingTop: 28, paddingBottom: 20, paddingHorizontal: 20, borderRadius: 15 },
  // Beside the header, not above it: the picture and the title stay centred on the card.
  cross: {
    position: "absolute",
    top: 23,
    right: 15,
    zIndex: 1,
    padding: 5,
    borderRadius: 13,
    // Shows over a picture that fills the card.
    backgroundColor: AppColors.WHITE_FFF,
  },
  crossIcon: { width: 15, height: 15, tintColor: AppColors.ORANGE_F8951D },
});
