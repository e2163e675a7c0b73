import { useRef, useState } from "react";
import { Image, Modal, Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { useAppSize } from "#/ui/layout/useAppSize";
import { useClosedByBack } from "#/ui/layout/useClosedByBack";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { Touchable } from "./Touchable";

export type Anchor = { x: number; y: number; width: number; height: number };

type Props = {
  /** Where the list hangs; it is closed without one. */
  anchor?: Anchor;
  texts: string[];
  /** The present choice, which is marked. A list without choices, such as a menu, has none. */
  current?: string;
  onPick: (index: number) => void;
  onClose: () => void;
  /** The list has left the screen (iOS only, where the next modal has to wait for it). */
  onGone?: () => void;
};

/** Least distance from the edges of the app. */
const MARGIN = 10;

/** A list of texts that floats over the screen: below its anchor, else above it, else as near to it as it fits. */
export function PopupList({ anchor, texts, current, onPick, onClose, onGone }: Props) {
  const { width, height, left, insets } = useAppSize();
  const [listHeight, setListHeight] = useState<number>();
  const scroll = useRef<ScrollView>(null);
  useClosedByBack(onClose, !!anchor);

  function place({ x, y, width: anchorWidth, height: anchorHeight }: Anchor) {
    const highest = insets.top + MARGIN;
    const lowest = height - insets.bottom - MARGIN - (listHeight ?? 0);
    const above = y - (listHeight ?? 0);
    const fitsAboveAlone = y + anchorHeight > lowest && above >= highest;
    const top = fitsAboveAlone ? above : Math.max(highest, Math.min(y + anchorHeight, lowest));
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
          <ScrollView ref={scroll} bounces={false}>
            {texts.map((text, index) => (
              <Touchable
                key={text}
                style={[styles.option, text === current && styles.current]}
                onPress={() => onPick(index)}
                // Brings the present choice of a long list into view.
                onLayout={({ nativeEvent }) =>
                  text === current && scroll.current?.scrollTo({ y: nativeEvent.layout.y - 88, animated: false })
                }
                {...(current !== undefined && { accessibilityRole: "radio", "aria-checked": text === current })}
              >
                <Text style={styles.text}>{text}</Text>
                {text === current && <Image source={AppImages.IC_CHECK} style={styles.check} />}
              </Touchable>
            ))}
          </ScrollView>
        </View>
      )}
      {/* After the list, so that the keyboard and screen readers begin with its options. */}
      <Pressable
        style={StyleSheet.absoluteFill}
        onPress={onClose}
        accessibilityLabel={TR(I18nConstants.TR_CERRAR)}
        tabIndex={-1}
      />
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
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 15,
    paddingVertical: 10,
    paddingHorizontal: 20,
    // The list would cut the mark of focus.
    outlineOffset: -2,
  },
  current: { backgroundColor: AppColors.ORANGE_FFF7EB },
  check: { width: 16, height: 16, resizeMode: "contain", tintColor: AppColors.ORANGE_F8951D },
  text: {
    flexShrink: 1,
    fontFamily: AppFonts.Nunito_Bold,
    fontSize: AppFontSizes.SIZE_17,
    lineHeight: 23,
    color: AppColors.TEXT_565466,
    includeFontPadding: false,
  },
});
