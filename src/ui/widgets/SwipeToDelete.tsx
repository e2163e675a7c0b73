import { type ReactNode, useRef } from "react";
import { StyleSheet, View } from "react-native";
import ReanimatedSwipeable from "react-native-gesture-handler/ReanimatedSwipeable";
import { SwipperDeleteButton } from "./SwipperDeleteButton";

/** A browser takes the end of a swipe for a tap. */
const NO_TAP_MS = 200;

type Props = {
  onPress: () => void;
  onDelete: () => void;
  /** Draws the row, which calls `press` when it is tapped. */
  children: (press: () => void) => ReactNode;
};

/** A list's row that uncovers a delete button when it is swiped to the left. */
export function SwipeToDelete({ onPress, onDelete, children }: Props) {
  const lastSwipe = useRef(0);

  function noteSwipe() {
    lastSwipe.current = Date.now();
  }

  function press() {
    if (Date.now() - lastSwipe.current > NO_TAP_MS) onPress();
  }

  return (
    <ReanimatedSwipeable
      overshootRight={false}
      onSwipeableWillOpen={noteSwipe}
      onSwipeableWillClose={noteSwipe}
      renderRightActions={() => <SwipperDeleteButton onPress={onDelete} style={styles.button} />}
    >
      <View style={styles.row}>{children(press)}</View>
    </ReanimatedSwipeable>
  );
}

// A swiped row is cut off at its edges. With this room around it, as wide as the screen, its shadow stays whole.
const styles = StyleSheet.create({
  row: { paddingHorizontal: 15, paddingVertical: 5 },
  button: { marginVertical: 5, marginLeft: 0, marginRight: 15 },
});
