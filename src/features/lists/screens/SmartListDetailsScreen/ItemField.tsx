import type { Ref } from "react";
import { StyleSheet, TextInput, type TextInputProps } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";

type Props = TextInputProps & { ref?: Ref<TextInput> };

/** Where an entry of the quick list is written. */
export const ItemField = ({ style, ...input }: Props) => (
  <TextInput
    // The browser knows the older name alone.
    blurOnSubmit={false}
    placeholderTextColor={AppColors.TEXT_6C6A7C}
    accessibilityLabel={input.placeholder}
    {...input}
    style={[styles.field, style]}
  />
);

const styles = StyleSheet.create({
  field: {
    ...textStyles.rowLabel,
    // A line height of its own would cut the text off on iOS.
    lineHeight: undefined,
    flex: 1,
    minWidth: 0,
    height: 44,
    padding: 0,
    borderBottomWidth: 1,
    borderBottomColor: AppColors.GREY_C6C6C6,
    outlineWidth: 0,
  },
});
