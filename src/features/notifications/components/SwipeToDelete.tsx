import { type ReactNode, useRef } from "react";
import { View } from "react-native";
import ReanimatedSwipeable from "react-native-gesture-handler/ReanimatedSwipeable";
import { SwipperDeleteButton } from "#/ui/widgets/SwipperDeleteButton";

/** A browser takes the end of a swipe for a tap. */
const NO_TAP_MS = 200;

type Props = {
  onDelete: () => void;
  /** Draws the row. It wraps what a tap does, so that a swipe does not count as one. */
  children: (ignoreSwipes: (onTap: () => void) => () => void) => ReactNode;
};

/** A list's row that uncovers a delete button when it is swiped to the left. */
export function SwipeToDelete({ onDelete, children }: Props) {
  const lastSwipe = useRef(0);
  const noteSwipe = () => {
    lastSwipe.current = Date.now();
  };
  const ignoreSwipes = (onTap: () => void) => () => {
    if (Date.now() - lastSwipe.current > NO_TAP_MS) onTap();
  };
  return (
    <ReanimatedSwipeable
      overshootRight={false}
      onSwipeableWillOpen={noteSwipe}
      onSwipeableWillClose={noteSwipe}
      renderRightActions={() => <SwipperDeleteButton onPress={onDelete} />}
    >
      <View>{children(ignoreSwipes)}</View>
    </ReanimatedSwipeable>
  );
}
