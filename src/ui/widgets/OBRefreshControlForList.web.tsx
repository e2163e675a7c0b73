import { type ReactElement, useRef, useState } from "react";
import {
  ActivityIndicator,
  type GestureResponderEvent,
  type RefreshControlProps,
  StyleSheet,
  View,
} from "react-native";
import { AppColors } from "#/ui/theme/AppColors";

/** A pull of this length loads the list anew. */
const LONG_ENOUGH = 70;
/** The spinner lags behind the finger. */
const DRAG = 0.5;
const SPINNER_SIZE = 40;

/** Pulling a list down loads it anew. The browser has no such control of its own: this one stands around the list. */
export function OBRefreshControlForList({ refreshing, onRefresh, enabled, style, children }: RefreshControlProps) {
  const startY = useRef<number>(undefined);
  const [pull, setPull] = useState(0);

  function start(event: GestureResponderEvent) {
    const list = (event.currentTarget as unknown as HTMLElement).firstElementChild;
    const canPull = enabled !== false && !refreshing && list?.scrollTop === 0;
    startY.current = canPull ? event.nativeEvent.touches[0].pageY : undefined;
  }

  function move({ nativeEvent }: GestureResponderEvent) {
    if (startY.current === undefined) return;
    const distance = (nativeEvent.touches[0].pageY - startY.current) * DRAG;
    // Once the finger goes up, the list scrolls and the pull is over.
    if (distance < 0) startY.current = undefined;
    setPull(Math.max(0, Math.min(distance, LONG_ENOUGH)));
  }

  function end() {
    startY.current = undefined;
    setPull(0);
    if (pull === LONG_ENOUGH) onRefresh?.();
  }

  const offset = refreshing ? LONG_ENOUGH : pull;
  return (
    <View style={[style, styles.around]} onTouchStart={start} onTouchMove={move} onTouchEnd={end} onTouchCancel={end}>
      {children}
      {offset > 0 && (
        <View style={[styles.spinner, { transform: [{ translateY: offset - SPINNER_SIZE }] }]}>
          <ActivityIndicator size="small" color={AppColors.ORANGE_F8951D} />
        </View>
      )}
    </View>
  );
}

/** A control ready to be handed to a list. */
OBRefreshControlForList.getRefreshControl = (
  refreshing: boolean,
  onRefresh: () => void,
): ReactElement<RefreshControlProps> => <OBRefreshControlForList refreshing={refreshing} onRefresh={onRefresh} />;

const styles = StyleSheet.create({
  around: { overflow: "hidden" },
  spinner: {
    position: "absolute",
    top: 0,
    alignSelf: "center",
    width: SPINNER_SIZE,
    height: SPINNER_SIZE,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: SPINNER_SIZE / 2,
    backgroundColor: AppColors.WHITE_FFF,
    boxShadow: "1px 2px 10px rgba(153,151,162,.35)",
  },
});
