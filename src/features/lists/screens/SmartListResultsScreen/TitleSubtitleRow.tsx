import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { useLines } from "#/ui/layout/useLines";
import { textStyles } from "#/ui/theme/textStyles";

type Props = {
  title: string;
  subtitle?: string;
  /** Keeps no line for a subtitle that is missing. */
  hideSubtitleSpace?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The title of a page that scrolls with it. */
export const TitleSubtitleRow = ({ title, subtitle, hideSubtitleSpace, style }: Props) => (
  <View style={style}>
    <Text accessibilityRole="header" style={textStyles.pageHeading} numberOfLines={useLines(1)}>
      {title}
    </Text>
    {(!!subtitle || !hideSubtitleSpace) && (
      <Text style={[textStyles.count, styles.subtitle]} numberOfLines={1}>
        {subtitle || " "}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({ subtitle: { marginTop: 5 } });
