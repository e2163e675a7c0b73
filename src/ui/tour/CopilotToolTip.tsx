import { StyleSheet, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { LiveText } from "#/ui/text/LiveText";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { OBButton } from "#/ui/widgets/OBButton";
import { TextButton } from "#/ui/widgets/TextButton";

type Props = {
  currentStep: { text: string };
  isLastStep: boolean;
  handleNext: () => void;
  /** Ends the tour. */
  handleStop: () => void;
};

/** What a guided tour says about the highlighted element. */
export function CopilotToolTip({ currentStep, isLastStep, handleNext, handleStop }: Props) {
  return (
    <View style={styles.tip}>
      <LiveText style={styles.text}>{currentStep.text}</LiveText>
      <View style={styles.bar}>
        {isLastStep ? (
          <OBButton text={TR(I18nConstants.TR_FINALIZAR)} onPress={handleStop} style={styles.button} />
        ) : (
          <>
            <TextButton onPress={handleStop}>{TR(I18nConstants.TR_SALIR)}</TextButton>
            <OBButton text={TR(I18nConstants.TR_SIGUIENTE)} onPress={handleNext} style={styles.button} />
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tip: { marginBottom: 15 },
  text: {
    fontFamily: AppFonts.Nunito_Regular,
    fontSize: AppFontSizes.SIZE_18,
    lineHeight: 24,
    color: AppColors.TEXT_3A3A41,
  },
  bar: { marginTop: 10, flexDirection: "row", justifyContent: "flex-end", alignItems: "center", gap: 15 },
  button: { width: "auto", minHeight: 44, paddingVertical: 5, paddingHorizontal: 15 },
});
