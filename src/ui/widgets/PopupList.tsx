import { useState } from "react";
import { Modal, Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import { TR } from "#/i18n/TR";
import { useAppSize } from "#/ui/layout/useAppSize";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { Touchable } from "./Touchable";

export type Anchor = { x: number; y: number; width: number; height: number };

type Props = {
  /** Where the list hangs; it is closed without one. */
  anchor?: Anchor;
  texts: string[];
  onPick: (index: number) => void;
  onClose: () => void;
  /** The list has left the screen (iOS only, where the next modal has to wait for it). */
  onGone?: () => void;
};

/** Least distance from the edges of the app. */
const MARGIN = 10;

/** A list of texts that floats over the screen, below its anchor or as near to it as it fits. */
export function PopupList({ anchor, texts, onPick, onClose, onGone }: Props) {
  const { width, height, left, insets } = useAppSize();
  const [listHeight, setListHeight] = useState<number>();

  function place({ x, y, width: anchorWidth, height: anchorHeight }: Anchor) {
    const lowest = height - insets.bottom - MARGIN - (listHeight ?? 0);
    const top = Math.max(insets.top + MARGIN, Math.min(y + anchorHeight, lowest));
    const start = x - left;
    const end = width - start - anchorWidth;
    const isAtTheRight = start > end;
    return {
      top,
      minWidth: Math.min(anchorWidth, width - 2 * MARGIN),
      maxWidth: width - 2 * MARGIN,
      maxHeight: height / 1.5,
      opacity: listHeight === undefined ? 0 : 1,
      ...(isAtTheRight ? { right: left + Math.max(MARGIN, end) } : { left: left + Math.max(MARGIN, start) }),
    };
  }

  return (
    <Modal
      visible={!!anchor}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
      onDismiss={onGone}
    >
      {anchor && (
        <View
          style={[styles.list, place(anchor)]}
          onLayout={({ nativeEvent }) => setListHeight(nativeEvent.layout.height)}
        >
          <ScrollView bounces={false}>
            {texts.map((text, index) => (
              <Touchable key={text} style={styles.option} onPress={() => onPick(index)}>
                <Text style={styles.text}>{text}</Text>
              </Touchable>
            ))}
          </ScrollView>
        </View>
      )}
      {/* After the list, so that the keyboard and screen readers begin with its options. */}
      <Pressable style={StyleSheet.absoluteFill} onPress={onClose} accessibilityLabel={TR("TR_CERRAR")} tabIndex={-1} />
    </Modal>
  );
}

const styles = StyleSheet.create({
  list: {
    position: "absolute",
    zIndex: 1,
    paddingVertical: 5,
    borderRadius: 12,
    backgroundColor: AppColors.WHITE_FFF,
    boxShadow: "0 2px 12px rgba(74,74,74,.4)",
  },
  option: {
    minHeight: 44,
    justifyContent: "center",
    paddingVertical: 10,
    paddingHorizontal: 20,
    // The list would cut the mark of focus.
    outlineOffset: -2,
  },
  text: {
    fontFamily: AppFonts.Nunito_Bold,
    fontSize: AppFontSizes.SIZE_17,
    lineHeight: 23,
    color: AppColors.TEXT_565466,
    includeFontPadding: false,
  },
});
