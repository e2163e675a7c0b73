import { type ReactNode, useState } from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Touchable } from "#/ui/widgets/Touchable";
import { DatePicker, type DatePickerProps } from "./DatePicker";

type Props = DatePickerProps & {
  accessibilityLabel: string;
  style?: StyleProp<ViewStyle>;
  /** The field that shows the date. It takes no touches itself. */
  children: ReactNode;
};

/** A field whose date is picked from a calendar. */
export function DatePickerButtonWrapper({ accessibilityLabel, style, children, onConfirm, ...picker }: Props) {
  // Counts on while it is open: iOS takes the calendar away without a word when a dialog opens by itself.
  const [opening, setOpening] = useState(0);
  return (
    <>
      <Touchable onPress={() => setOpening(opening + 1)} accessibilityLabel={accessibilityLabel} style={style}>
        {children}
      </Touchable>
      {opening > 0 && (
        <DatePicker
          key={opening}
          {...picker}
          title={TR(I18nConstants.TR_SELECCIONA_FECHA)}
          onCancel={() => setOpening(0)}
          onConfirm={(date) => {
            setOpening(0);
            onConfirm(date);
          }}
        />
      )}
    </>
  );
}
