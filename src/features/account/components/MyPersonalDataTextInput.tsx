import type { ComponentProps } from "react";
import { StyleSheet, useWindowDimensions } from "react-native";
import { AppTextField } from "#/ui/widgets/AppTextField";

type Props = ComponentProps<typeof AppTextField> & { disabled?: boolean };

/** A field of the member's data. Its label stays above it, for the row of the house number leaves no room inside. */
export function MyPersonalDataTextInput({ disabled = false, value = "", ...field }: Props) {
  return (
    <AppTextField
      autoCorrect={false}
      returnKeyType="next"
      submitBehavior="submit"
      editable={!disabled}
      keepsLabelAbove
      value={value}
      {...field}
    />
  );
}

/** The layout of fields in the forms of the member's data. */
export const formStyles = StyleSheet.create({
  fields: { gap: 25 },
  /** What has no room beside the others goes to the next line. */
  row: { flexDirection: "row", flexWrap: "wrap", columnGap: 15, rowGap: 25 },
});

/** How wide the fields of a row are. Large text makes them wider, so that they wrap to further lines. */
export function useFieldWidths() {
  const { fontScale } = useWindowDimensions();
  const part = (flexGrow: number, leastWidth: number) => ({ flexGrow, flexBasis: leastWidth * fontScale });
  return { quarter: part(1, 55), third: part(1, 85), half: part(1, 110), twoThirds: part(2, 150) };
}
