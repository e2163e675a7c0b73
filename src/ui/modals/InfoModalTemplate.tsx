import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { OBButton } from "#/ui/widgets/OBButton";
import { ModalHeader, type ModalHeaderProps } from "./ModalHeader";

type Props = ModalHeaderProps & {
  /** Stands between the text and the button. */
  contentComponent?: ReactNode;
  /** Without it there is no button. Closing the modal is up to it. */
  onPress?: () => void;
  textButton?: string;
  buttonStyle?: StyleProp<ViewStyle>;
};

/** A message with at most one button. */
export function InfoModalTemplate({ contentComponent, onPress, textButton, buttonStyle, ...header }: Props) {
  return (
    <>
      <ModalHeader {...header} />
      {contentComponent}
      {onPress && <OBButton text={textButton} onPress={() => onPress()} style={[styles.button, buttonStyle]} />}
    </>
  );
}

const styles = StyleSheet.create({
  button: { width: "auto", minWidth: "50%", alignSelf: "center", paddingHorizontal: 15, marginBottom: 15 },
});
