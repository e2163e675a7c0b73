import { useRef } from "react";
import { type GestureResponderEvent, View, type ViewProps } from "react-native";
import { isMeantForLastRoute } from "#/core/navigation/doublePress";

/** A finger that moves further scrolls and does not tap. */
const TAP_RADIUS = 10;

type Props = ViewProps & { onTap?: () => void };

/**
 * Takes every tap that no control inside it takes. Without `onTap` it just swallows them. It is no control itself:
 * neither the keyboard nor a screen reader stops at it.
 */
export function TapArea({ onTap, ...view }: Props) {
  const start = useRef({ pageX: 0, pageY: 0 });

  function onRelease(event: GestureResponderEvent) {
    const { pageX, pageY } = event.nativeEvent;
    const moved = Math.hypot(pageX - start.current.pageX, pageY - start.current.pageY);
    if (!onTap || moved > TAP_RADIUS || isMeantForLastRoute(event)) return;
    // A browser sends a click after the touch, which would press whatever lies below once the area has gone.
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
