import { StyleSheet, View } from "react-native";
import { OBButton } from "#/ui/widgets/OBButton";
import { RowStructure } from "#/ui/widgets/RowStructure";
import { TextButton } from "#/ui/widgets/TextButton";

export type TwoButtonsSelectionRowProps = {
  textButtonLeft?: string;
  onPressButtonLeft?: () => void;
  textButtonRight?: string;
  onPressButtonRight?: () => void;
  /** Only turns the button grey; its press still arrives, to say what is missing. */
  disableButtonRight?: boolean;
  isLoadingButtonRight?: boolean;
};

/** A quiet choice at the left, the main one at the right. */
export function TwoButtonsSelectionRow(props: TwoButtonsSelectionRowProps) {
  return (
    <RowStructure style={styles.row}>
      <View style={[styles.half, styles.left]}>
        <TextButton onPress={props.onPressButtonLeft} textStyle={styles.leftText}>
          {props.textButtonLeft}
        </TextButton>
      </View>
      <View style={[styles.half, styles.right]}>
        <OBButton
          text={props.textButtonRight}
          numberOfLines={2}
          enabled={!props.disableButtonRight}
          isLoading={props.isLoadingButtonRight}
          onPress={props.onPressButtonRight}
          style={styles.rightButton}
        />
      </View>
    </RowStructure>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 0 },
  half: { flex: 1 },
  left: { alignItems: "center", paddingRight: 10 },
  leftText: { textAlign: "center" },
  right: { paddingLeft: 10 },
  rightButton: { paddingHorizontal: 8 },
});
