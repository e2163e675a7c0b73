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
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Touchable onPress={() => setIsOpen(true)} accessibilityLabel={accessibilityLabel} style={style}>
        {children}
      </Touchable>
      {isOpen && (
        <DatePicker
          {...picker}
          title={TR(I18nConstants.TR_SELECCIONA_FECHA)}
          onCancel={() => setIsOpen(false)}
          onConfirm={(date) => {
            setIsOpen(false);
            onConfirm(date);
          }}
        />
      )}
    </>
  );
}
