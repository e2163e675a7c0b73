import { View, type ViewProps } from "react-native";

type Props = ViewProps & { label: string; onNext: () => void; onPrevious: () => void };

/** Lets people turn pages without swiping: with a screen reader's gestures or the keyboard's arrows. */
export function PagerKeys({ label, onNext, onPrevious, style, ...view }: Props) {
  const arrowKeys = {
    onKeyDown({ key }: { key: string }) {
      if (key === "ArrowRight") onNext();
      if (key === "ArrowLeft") onPrevious();
    },
  };
  return (
    <View
      {...view}
      // Inside: the focus ring would otherwise lie outside the screen.
      style={[{ outlineOffset: -2 }, style]}
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
      onAccessibilityAction={({ nativeEvent }) => (nativeEvent.actionName === "increment" ? onNext() : onPrevious())}
      tabIndex={0}
      {...arrowKeys}
    />
  );
}
