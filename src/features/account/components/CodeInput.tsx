import { useEffect, useRef, useState } from "react";
import { Platform, type StyleProp, StyleSheet, TextInput, type ViewStyle } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { RowStructure } from "#/ui/widgets/RowStructure";

type Props = {
  /** One cell a box: a digit or nothing. */
  text: string[];
  onChangeDigit: (digit: string, index: number) => void;
  /** Takes a whole code, pasted or filled in by the device. */
  onPaste: (text: string) => void;
  onSubmitEditing?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** One box for each digit of a code. The focus moves along with the typing. */
export function CodeInput({ text, onChangeDigit, onPaste, onSubmitEditing, style }: Props) {
  const fields = useRef<(TextInput | null)[]>([]);
  const movesOn = useRef(false);
  const [current, setCurrent] = useState<number>();
  const firstEmpty = text.indexOf("");
  const tabStop = firstEmpty < 0 ? text.length - 1 : firstEmpty;

  // Besides `autoFocus`, which a browser ignores while the loading cover is being removed.
  useEffect(() => fields.current[0]?.focus(), []);

  function changeBox(value: string, index: number) {
    const typed = value.trim();
    if (typed.length === text.length) return onPaste(typed);
    onChangeDigit(typed.charAt(0), index);
    if (!typed || text[index + 1] !== "") return;
    // When the next box gets the focus, this one is not yet known to be filled.
    movesOn.current = true;
    fields.current[index + 1]?.focus();
    movesOn.current = false;
  }

  function enterBox(index: number) {
    setCurrent(index);
    if (movesOn.current) return;
    if (text[index]) onChangeDigit("", index);
    else if (index > 0 && text.every((cell) => !cell)) fields.current[0]?.focus();
  }

  return (
    <RowStructure style={[styles.row, style]}>
      {text.map((cell, index) => (
        <TextInput
          // biome-ignore lint/suspicious/noArrayIndexKey: a box is its place
          key={index}
          ref={(field) => {
            fields.current[index] = field;
          }}
          value={cell}
          onChangeText={(value) => changeBox(value, index)}
          onFocus={() => enterBox(index)}
          onBlur={() => setCurrent(undefined)}
          onKeyPress={({ nativeEvent }) => {
            if (nativeEvent.key === "Backspace" && !cell) fields.current[index - 1]?.focus();
          }}
          onSubmitEditing={onSubmitEditing}
          autoFocus={index === 0}
          // The Tab key treats the boxes as one field.
          tabIndex={Platform.OS !== "web" || index === tabStop ? 0 : -1}
          accessibilityLabel={`${TR(I18nConstants.TR_INTRODUCE_EL_CODIGO)}, ${index + 1}/${text.length}`}
          inputMode="numeric"
          // iPhones use fields again: after one whose number pad had a key, this one would get a key without a name.
          inputAccessoryViewButtonLabel={TR(I18nConstants.TR_ACEPTAR)}
          autoComplete="one-time-code"
          allowFontScaling={false}
          style={[styles.box, !!cell && styles.filled, index === current && styles.current]}
        />
      ))}
    </RowStructure>
  );
}

const styles = StyleSheet.create({
  row: { gap: 8, paddingVertical: 0 },
  box: {
    flex: 1,
    minWidth: 0,
    height: 55,
    padding: 0,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: AppColors.GREY_C6C6C6,
    textAlign: "center",
    fontFamily: AppFonts.Nunito_Extra_Bold,
    fontSize: AppFontSizes.SIZE_31,
    color: AppColors.TEXT_3A3A41,
    includeFontPadding: false,
    outlineWidth: 0,
  },
  current: { borderWidth: 2, borderColor: AppColors.ORANGE_F8951D },
  filled: { borderColor: AppColors.ORANGE_F8951D, backgroundColor: AppColors.ORANGE_FFF7EB },
});
