import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppTextField } from "#/ui/widgets/AppTextField";

type Props = ComponentProps<typeof AppTextField> & {
  disabled?: boolean;
  /** Nothing is written in it: what stands around it takes the presses. It looks like a field all the same. */
  isPressed?: boolean;
};

/** A field of the member's data. Its label stays above it, for the row of the house number leaves no room inside. */
export function MyPersonalDataTextInput({ disabled = false, isPressed = false, value = "", ...field }: Props) {
  const hasOwnLine = isPressed && !disabled && !field.error;
  return (
    <AppTextField
      autoCorrect={false}
      returnKeyType="next"
      submitBehavior="submit"
      editable={!disabled && !isPressed}
      lineWidth={hasOwnLine ? 0 : 1}
      containerStyle={hasOwnLine && styles.line}
      labelTextStyle={styles.label}
      value={value}
      {...field}
    />
  );
}

const styles = StyleSheet.create({
  label: { top: 0, fontSize: AppFontSizes.SIZE_12 },
  line: { borderBottomWidth: 1, borderColor: AppColors.GREY_C6C6C6 },
});
