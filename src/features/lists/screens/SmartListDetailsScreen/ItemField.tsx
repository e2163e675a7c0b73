import type { Ref } from "react";
import { StyleSheet, TextInput, type TextInputProps } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { useFieldLine } from "#/ui/widgets/useFieldLine";

type Props = Omit<TextInputProps, "style"> & { ref?: Ref<TextInput> };

/** The text field for an entry of the quick list. */
export function ItemField(input: Props) {
  const { lineStyle, whileFocused } = useFieldLine();
  return (
    <TextInput
      // The browser knows only this older form of `submitBehavior`.
      blurOnSubmit={false}
      // With larger text the placeholder would be cut off.
      maxFontSizeMultiplier={1.4}
      placeholderTextColor={AppColors.TEXT_6C6A7C}
      accessibilityLabel={input.placeholder}
      {...whileFocused}
      {...input}
      style={[styles.field, lineStyle]}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    ...textStyles.rowLabel,
    // A line height of its own would cut the text off on iOS.
    lineHeight: undefined,
    flex: 1,
    minWidth: 0,
    height: 44,
    padding: 0,
    outlineWidth: 0,
  },
});
