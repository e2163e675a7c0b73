import { StyleSheet, Text, View } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { textStyles } from "#/ui/theme/textStyles";
import { OBRadioButton } from "#/ui/widgets/OBRadioButton";
import { OBModalWrapper } from "./OBModalWrapper";

type Props<Option> = {
  title?: string;
  body?: string;
  options: Option[];
  /** Marks the choice and closes the modal as it needs. */
  onSelectOption: (option: Option) => void;
  titleExtractor: (option: Option) => string;
};

/** A whole modal that offers one choice of several; none starts chosen. */
export function RadioOptionSelectionModalTemplate<Option>(props: Props<Option>) {
  return (
    <OBModalWrapper>
      <Text accessibilityRole="header" style={styles.title}>
        {props.title}
      </Text>
      <Text style={styles.body}>{props.body}</Text>
      <View accessibilityRole="radiogroup">
        {props.options.map((option) => {
          const label = props.titleExtractor(option);
          return (
            <OBRadioButton key={label} onPress={() => props.onSelectOption(option)} containerStyle={styles.option}>
              <Text style={styles.label}>{label}</Text>
            </OBRadioButton>
          );
        })}
      </View>
    </OBModalWrapper>
  );
}

const styles = StyleSheet.create({
  title: {
    textAlign: "center",
    ...textStyles.sectionTitle,
    color: AppColors.TEXT_4C4B55,
    marginTop: 15,
    marginBottom: 25,
  },
  body: { textAlign: "center", ...textStyles.body, color: AppColors.TEXT_4C4B55, marginBottom: 25 },
  option: { marginBottom: 15, paddingHorizontal: 15 },
  label: {
    flex: 1,
    fontFamily: AppFonts.Nunito_Regular,
    fontSize: AppFontSizes.SIZE_16,
    lineHeight: 18,
    color: AppColors.TEXT_565466,
    paddingTop: 4,
    paddingLeft: 12,
  },
});
