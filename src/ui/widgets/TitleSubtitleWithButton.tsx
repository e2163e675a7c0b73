import type { ReactNode } from "react";
import { type GestureResponderEvent, type StyleProp, StyleSheet, Text, type ViewStyle } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { FourElementsInRow } from "./FourElementsInRow";
import { Touchable } from "./Touchable";

type Props = {
  title?: string;
  subTitle?: string;
  /** What stands at the right of the title, such as a filter icon. */
  button?: ReactNode;
  onPress?: (event: GestureResponderEvent) => void;
  hideButton?: boolean;
  /** Says what the button does. */
  buttonLabel?: string;
  style?: StyleProp<ViewStyle>;
};

/** The head of a list. */
export function TitleSubtitleWithButton({ title, subTitle, button, onPress, hideButton, buttonLabel, style }: Props) {
  return (
    <FourElementsInRow
      style={style}
      leftUp={
        !!title && (
          <Text style={textStyles.pageHeading} accessibilityRole="header">
            {title}
          </Text>
        )
      }
      rightUp={
        !hideButton &&
        !!button && (
          <Touchable onPress={onPress} accessibilityLabel={buttonLabel} hitSlop={10}>
            {button}
          </Touchable>
        )
      }
      leftBottom={!!subTitle && <Text style={styles.subTitle}>{subTitle}</Text>}
    />
  );
}

const styles = StyleSheet.create({
  subTitle: { ...textStyles.small, color: AppColors.TEXT_9997A2 },
});
