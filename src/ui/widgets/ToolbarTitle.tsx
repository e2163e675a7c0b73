import { type ComponentRef, useLayoutEffect, useRef, useState } from "react";
import { type StyleProp, StyleSheet, Text, type TextStyle, useWindowDimensions } from "react-native";
import { textStyles } from "#/ui/theme/textStyles";

/** A long title tries these sizes in turn, the second time with more room. */
const SCALES = [1, 1, 0.9, 0.8, 0.67, 0.6, 0.53];
/** The least size, relative to ordinary text on a phone. A title that does not fit at it is cut. */
const LEAST_SCALE = 0.8;
const LARGEST_TEXT = 1.5;

type Props = {
  title?: string;
  /** Called when the title does not fit: the parent may have more room to give. */
  onTooLong?: () => void;
  style?: StyleProp<TextStyle>;
};

/** The title of a screen, on one line. */
export const ToolbarTitle = (props: Props) => <FittingTitle key={props.title} {...props} />;

function FittingTitle({ title, onTooLong, style }: Props) {
  const text = useRef<ComponentRef<typeof Text>>(null);
  const [attempt, setAttempt] = useState(0);
  const { fontScale } = useWindowDimensions();
  const { fontSize = 18, lineHeight = 24 } = StyleSheet.flatten([textStyles.toolbarTitle, style]);
  const textScale = Math.min(fontScale, LARGEST_TEXT);
  const isCut = SCALES[attempt] * Math.max(textScale, 1) <= LEAST_SCALE;

  /** A title on two lines is too long. */
  function shrink() {
    const height = text.current?.getBoundingClientRect?.().height ?? 0;
    if (!isCut && height > 1.5 * lineHeight * textScale) {
      if (attempt === 0) onTooLong?.();
      setAttempt(attempt + 1);
    }
  }

  // Runs before the title is painted, and again whenever its neighbours take room from it.
  useLayoutEffect(shrink);
  return (
    <Text
      ref={text}
      onLayout={shrink}
      style={[textStyles.toolbarTitle, style, { fontSize: fontSize * SCALES[attempt] }]}
      numberOfLines={isCut ? 1 : undefined}
      maxFontSizeMultiplier={LARGEST_TEXT}
      accessibilityRole={title ? "header" : undefined}
    >
      {title}
    </Text>
  );
}
