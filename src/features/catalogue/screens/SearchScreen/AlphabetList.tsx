import { FlashList, type FlashListProps, type FlashListRef } from "@shopify/flash-list";
import { useRef, useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { Touchable } from "#/ui/widgets/Touchable";

/** The width of the strip of letters. */
export const INDEX_WIDTH = 39;

const LETTERS = [..."ABCDEFGHIJKLMNÑOPQRSTUVWXYZ"];

type KeyText<Item> = (item: Item) => string | undefined;

/** A copy in the order of the key texts: capitals, small letters, then Ñ and letters with accents. */
export const orderList = <Item,>(items: Item[], keyTextOf: KeyText<Item>) =>
  items
    .map((item) => ({ item, text: keyTextOf(item) ?? "" }))
    .sort((a, b) => (a.text < b.text ? -1 : Number(a.text > b.text)))
    .map(({ item }) => item);

type Props<Item> = Omit<FlashListProps<Item>, "data" | "onViewableItemsChanged"> & {
  data: Item[];
  accessorFunc: KeyText<Item>;
  disableAlphabetMode?: boolean;
};

/** A list in alphabetical order, with its letters at the right to jump to. */
export function AlphabetList<Item>({ data, accessorFunc, disableAlphabetMode, ...list }: Props<Item>) {
  const ref = useRef<FlashListRef<Item>>(null);
  const [selectedLetter, setSelectedLetter] = useState("");
  const ordered = orderList(data, accessorFunc);
  const letterOf = (item: Item) => accessorFunc(item)?.charAt(0).toUpperCase();

  function showLetter(letter: string) {
    const index = ordered.findIndex((item) => letterOf(item) === letter);
    if (index >= 0) ref.current?.scrollToIndex({ index, animated: true });
  }

  return (
    <View style={styles.row}>
      <View style={styles.list}>
        <FlashList
          // Once a search is cleared, the list would begin at what it had found.
          maintainVisibleContentPosition={{ disabled: true }}
          {...list}
          ref={ref}
          data={ordered}
          onViewableItemsChanged={({ viewableItems }) =>
            setSelectedLetter((last) => (viewableItems[0] && letterOf(viewableItems[0].item)) || last)
          }
        />
      </View>
      {!disableAlphabetMode && (
        <View style={styles.index}>
          {LETTERS.map((letter) => (
            <Touchable key={letter} onPress={() => showLetter(letter)} style={styles.letter}>
              <Text allowFontScaling={false} style={[styles.letterText, letter === selectedLetter && styles.selected]}>
                {letter}
              </Text>
            </Touchable>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: "row" },
  list: { flex: 1 },
  index: { width: INDEX_WIDTH, paddingVertical: 10 },
  letter: { flex: 1, minHeight: 14, alignItems: "center", justifyContent: "center" },
  letterText: {
    fontFamily: AppFonts.Nunito_Light,
    fontSize: AppFontSizes.SIZE_14,
    color: AppColors.TEXT_3A3A41,
    includeFontPadding: false,
  },
  selected: { fontFamily: AppFonts.Nunito_Regular, color: AppColors.TEXT_4C4B55 },
});
