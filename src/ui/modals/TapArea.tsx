import { useRef } from "react";
import { type GestureResponderEvent, View, type ViewProps } from "react-native";
import { isMeantForLastRoute } from "#/core/navigation/doublePress";

/** A finger that moves further scrolls and does not tap. */
const TAP_RADIUS = 10;

type Props = ViewProps & { onTap?: () => void };

/**
 * Takes every tap that no control inside takes, and does nothing with it without `onTap`.
 * It is no control itself: neither the keyboard nor a screen reader stops at it.
 */
export function TapArea({ onTap, ...view }: Props) {
  const start = useRef({ pageX: 0, pageY: 0 });

  function onRelease(event: GestureResponderEvent) {
    const { pageX, pageY } = event.nativeEvent;
    const moved = Math.hypot(pageX - start.current.pageX, pageY - start.current.pageY);
    if (!onTap || moved > TAP_RADIUS || isMeantForLastRoute(event)) return;
    // A browser sends a click after the touch: it would press what comes to light when the area goes.
    event.preventDefault();
    onTap();
  }

  return (
    <View
      {...view}
      onStartShouldSetResponder={() => true}
      onResponderGrant={({ nativeEvent }) => {
        start.current = { pageX: nativeEvent.pageX, pageY: nativeEvent.pageY };
      }}
      onResponderRelease={onRelease}
    />
  );
}
