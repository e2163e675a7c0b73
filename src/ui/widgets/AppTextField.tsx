import { type ReactNode, type Ref, useEffect, useRef, useState } from "react";
import {
  ActivityIndicator,
  Animated,
  Easing,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { LiveText } from "#/ui/text/LiveText";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { textStyles } from "#/ui/theme/textStyles";
import { useFittingLines } from "./useFittingLines";

/** Room for the raised label above what is written; it grows with the system's text size. */
const LABEL_HEIGHT = 16;
const ACCESSORY_WIDTH = 34;

type Props = Omit<TextInputProps, "style"> & {
  ref?: Ref<TextInput>;
  label: string;
  error?: string;
  /** Looks like a field, but takes no text: the element around it takes the presses. */
  isPressed?: boolean;
  /** The label stays above the field also while the field is empty. */
  keepsLabelAbove?: boolean;
  /** Covers the field with a spinner and takes its touches. */
  isLoading?: boolean;
  /** Colour of the line and the label while the field is being written in. */
  tintColor?: string;
  /** Colour of the label at rest. */
  baseColor?: string;
  textColor?: string;
  lineWidth?: number;
  activeLineWidth?: number;
  /** Drawn at the right end, such as a picker's arrow. */
  renderRightAccessory?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  labelTextStyle?: StyleProp<TextStyle>;
  inputStyle?: StyleProp<TextStyle>;
};

/** A form's field: the label lies in the empty field and moves above what is written. */
export function AppTextField({
  label,
  error,
  isPressed = false,
  keepsLabelAbove = false,
  isLoading,
  tintColor = AppColors.ORANGE_F8951D,
  baseColor = AppColors.TEXT_565466,
  textColor = AppColors.TEXT_3A3A41,
  lineWidth = 1,
  activeLineWidth = 2,
  renderRightAccessory,
  style,
  containerStyle,
  labelTextStyle,
  inputStyle,
  editable: isEditable = true,
  value,
  placeholder,
  onFocus,
  onBlur,
  ...input
}: Props) {
  const [isFocused, setIsFocused] = useState(false);
  const isRaised = keepsLabelAbove || isFocused || !!value;
  const raised = useRaised(isRaised);
  const field = useRef<View>(null);
  useFittingLines(field);
  const { fontScale } = useWindowDimensions();
  const labelHeight = LABEL_HEIGHT * fontScale;
  // Larger text fills the field down to its line.
  const restingGap = Math.max(0, 4 - 20 * (fontScale - 1));

  const editable = isEditable && !isPressed;
  const activeColor = error ? AppColors.RED_CD1E13 : isFocused ? tintColor : undefined;
  const restingLine = isEditable ? AppColors.GREY_C6C6C6 : AppColors.WHITE_F1F1F1;
  const line = { height: activeColor ? activeLineWidth : lineWidth, backgroundColor: activeColor ?? restingLine };
  const labelPlace = {
    // In an empty field the label shares its line with the accessory.
    right: renderRightAccessory && !isRaised ? ACCESSORY_WIDTH : 0,
    color: activeColor ?? baseColor,
    top: raised.interpolate({ inputRange: [0, 1], outputRange: [labelHeight + restingGap, 0] }),
    fontSize: raised.interpolate({ inputRange: [0, 1], outputRange: [AppFontSizes.SIZE_16, AppFontSizes.SIZE_12] }),
  };
  // Several lines begin at the top, a single one stands in the middle.
  const place = { color: textColor, paddingTop: labelHeight + (editable ? 0 : 4) };
  return (
    <View style={style}>
      <View ref={field} style={[styles.field, !editable && styles.readOnly, containerStyle]}>
        <Animated.Text
          aria-hidden
          importantForAccessibility="no"
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.7 / fontScale}
          style={[styles.label, labelPlace, labelTextStyle]}
        >
          {label}
        </Animated.Text>
        <TextInput
          // The browser knows only the older name of `submitBehavior`.
          blurOnSubmit={input.submitBehavior && input.submitBehavior === "blurAndSubmit"}
          // iPhones put the return key above their number pads, and would name it in English.
          inputAccessoryViewButtonLabel={TR(
            input.returnKeyType === "next" ? I18nConstants.TR_SIGUIENTE : I18nConstants.TR_ACEPTAR,
          )}
          {...input}
          value={value}
          placeholder={isRaised ? placeholder : undefined}
          placeholderTextColor={AppColors.TEXT_9997A2}
          editable={editable}
          // A field that cannot be edited shows its whole text.
          multiline={!editable}
          scrollEnabled={editable}
          tabIndex={editable ? 0 : -1}
          accessibilityLabel={error ? `${label}. ${error}` : label}
          aria-invalid={!!error}
          onFocus={(event) => {
            setIsFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setIsFocused(false);
            onBlur?.(event);
          }}
          style={[styles.input, place, !editable && styles.whole, inputStyle]}
        />
        {renderRightAccessory && <View style={{ paddingTop: labelHeight }}>{renderRightAccessory()}</View>}
        <View style={[styles.line, line]} />
      </View>
      {!!error && <LiveText style={styles.error}>{error}</LiveText>}
      {isLoading && (
        <View style={styles.loading}>
          <ActivityIndicator size="small" color={AppColors.ORANGE_F8951D} />
        </View>
      )}
    </View>
  );
}

function useRaised(isRaised: boolean) {
  const [raised] = useState(() => new Animated.Value(isRaised ? 1 : 0));
  useEffect(() => {
    const move = { toValue: isRaised ? 1 : 0, duration: 200, easing: Easing.out(Easing.ease), useNativeDriver: false };
    Animated.timing(raised, move).start();
  }, [isRaised, raised]);
  return raised;
}

const styles = StyleSheet.create({
  field: { minHeight: 48, flexDirection: "row", alignItems: "center" },
  readOnly: { pointerEvents: "none" },
  label: {
    position: "absolute",
    left: 0,
    pointerEvents: "none",
    fontFamily: AppFonts.Nunito_Regular,
    includeFontPadding: false,
  },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: "stretch",
    // The whole height takes taps, the label's line too.
    padding: 0,
    paddingBottom: 2,
    fontFamily: AppFonts.Nunito_Bold,
    fontSize: AppFontSizes.SIZE_16,
    includeFontPadding: false,
    outlineWidth: 0,
    // For the browser, which would cut a long value off.
    ...({ textOverflow: "ellipsis" } as TextStyle),
  },
  whole: { ...({ fieldSizing: "content" } as TextStyle) },
  line: { position: "absolute", left: 0, right: 0, bottom: 0 },
  // The first line fits into the gap to the next field; only a longer text moves what follows.
  error: { paddingTop: 2, marginBottom: -18, ...textStyles.fieldError },
  loading: {
    position: "absolute",
    top: 5,
    bottom: 7,
    width: "100%",
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: AppColors.GREY_979797_A18,
  },
});
