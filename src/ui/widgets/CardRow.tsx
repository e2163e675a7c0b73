import { type ReactNode, useState } from "react";
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { showWhatHasFocus } from "#/ui/layout/keyFocus";
import { useAppSize } from "#/ui/layout/useAppSize";

type Props<Item> = {
  data: Item[];
  keyOf: (item: Item, index: number) => string;
  renderCard: (item: Item, index: number) => ReactNode;
  cardWidth: number;
  style?: StyleProp<ViewStyle>;
};

const GAP = 14;

/**
 * Cards of one width beside each other. Those out of sight are drawn when the row is scrolled towards them; as their
 * width is known, nothing is measured.
 */
export function CardRow<Item>({ data, keyOf, renderCard, cardWidth, style }: Props<Item>) {
  const { width } = useAppSize();
  const [reach, setReach] = useState(width);
  const pitch = cardWidth + GAP;
  // The screen may have become wider, as when a phone is unfolded.
  const drawn = Math.min(data.length, Math.ceil(Math.max(reach, width) / pitch) + 1);

  /** Draws well ahead of what is visible, so that not every frame has to draw. */
  const follow = (x: number) => x + width > reach - pitch && setReach(x + 3 * width);

  return (
    <ScrollView
      horizontal
      // On Android, a pager around the row would take its swipes.
      nestedScrollEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={50}
      onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
      onFocus={showWhatHasFocus}
      style={[styles.row, style]}
      contentContainerStyle={styles.cards}
    >
      {data.slice(0, drawn).map((item, index) => (
        <View key={keyOf(item, index)} style={{ width: cardWidth }}>
          {renderCard(item, index)}
        </View>
      ))}
      {drawn < data.length && <View style={{ width: (data.length - drawn) * pitch - GAP }} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  // The shadows of the cards need the room above and below. Cards are as high as the highest, not as the row.
  cards: { alignSelf: "flex-start", gap: GAP, paddingHorizontal: GAP, paddingVertical: 5 },
});
