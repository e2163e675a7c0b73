import { type ReactNode, useLayoutEffect, useRef, useState } from "react";
import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import ReanimatedSwipeable, { type SwipeableMethods } from "react-native-gesture-handler/ReanimatedSwipeable";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppImages } from "#/ui/theme/AppImages";
import { CoveredAction } from "./OBCard";
import { SwipperButton } from "./SwipperDeleteButton";

/** In a browser the end of a swipe also counts as a tap. */
const NO_TAP_MS = 200;

/** A closed row takes a swipe to the right only from here on, in points: on iPhones that swipe leaves the screen. */
const CLOSED_ROW_WAITS = 50;

type Props = {
  /** What the covered button does; deletes unless given. */
  text?: string;
  icon?: ImageSourcePropType;
  /** What the row shows: screen readers name it after the button's text. */
  name: string;
  onAction: () => void;
  /** The covered button takes no presses. */
  isActionOff?: boolean;
  /** Runs when the row itself is tapped, by `press`. */
  onPress?: () => void;
  /** Draws the row. What is tapped in it calls `press`, which tells a tap from the end of a swipe. */
  children: ReactNode | ((press: () => void) => ReactNode);
  /** The room around the row, in which its shadow lies. */
  style?: StyleProp<ViewStyle>;
};

/**
 * A list's row that uncovers a button when it is swiped to the left, or when the keyboard reaches that button. Its screen
 * puts a `GestureHandlerRootView` around the list: the start does without that library.
 */
export function SwipedRow({
  text = TR(I18nConstants.TR_ELIMINAR),
  icon = AppImages.IC_TRASH,
  name,
  onAction,
  isActionOff,
  onPress,
  children,
  style,
}: Props) {
  const row = useRef<SwipeableMethods>(null);
  const lastSwipe = useRef(0);
  const [isAside, setIsAside] = useState(false);

  function noteSwipe(isOpening: boolean) {
    lastSwipe.current = Date.now();
    setIsAside(isOpening);
  }

  // A long list hands its rows on to other entries: they begin closed.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the name tells the entry
  useLayoutEffect(() => {
    if (!isAside) return;
    row.current?.reset();
    // Covers the button again.
    row.current?.close();
  }, [name]);

  function press() {
    if (Date.now() - lastSwipe.current > NO_TAP_MS) onPress?.();
  }

  return (
    <ReanimatedSwipeable
      ref={row}
      overshootRight={false}
      dragOffsetFromLeftEdge={isAside ? undefined : CLOSED_ROW_WAITS}
      onSwipeableWillOpen={() => noteSwipe(true)}
      onSwipeableWillClose={() => noteSwipe(false)}
      renderRightActions={() => (
        <SwipperButton
          text={text}
          icon={icon}
          accessibilityLabel={`${text}, ${name}`}
          disabled={isActionOff}
          onPress={() => {
            row.current?.close();
            onAction();
          }}
          onFocus={() => row.current?.openRight()}
          onBlur={() => row.current?.close()}
          style={styles.button}
        />
      )}
    >
      <View style={[styles.row, style]}>
        <CoveredAction value={isActionOff ? undefined : { text, run: onAction }}>
          {typeof children === "function" ? children(press) : children}
        </CoveredAction>
      </View>
    </ReanimatedSwipeable>
  );
}

// A swiped row is cut off at its edges. With this room around it, as wide as the screen, its shadow stays whole.
const styles = StyleSheet.create({
  row: { paddingHorizontal: 15, paddingVertical: 5 },
  button: { marginVertical: 5, marginLeft: 0, marginRight: 15 },
});
