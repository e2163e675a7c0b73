/*
 * Provides a row with a stretching middle, and on top of it a header with a logo, a title and an
 * optional component on the right. The row is exported by itself because the cards with a chevron
 * use it too.
 */
import type { ReactNode } from "react";
import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { textStyles } from "#/ui/theme/textStyles";

type RowProps = {
  left?: ReactNode;
  /** Takes the free width. */
  center?: ReactNode;
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/**
 * Without a right part, the centre reaches to the end of the row, as it alone has flex: 1.
 */
export function RowWithBigCenter({ left, center, right, style }: RowProps) {
  return (
    <View style={[styles.row, style]}>
      {left}
      <View style={styles.center}>{center}</View>
      {right}
    </View>
  );
}

type Props = {
  leftIcon: ImageSourcePropType;
  /**
   * A string gets the page heading style and the accessibility role of a header. Any other node is
   * shown untouched, so the caller must set the style and the role itself, as LogInSessionHeader
   * does.
   */
  title: ReactNode;
  rightComponent?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The head of both homes. */
export function LogoHeader({ leftIcon, title, rightComponent, style }: Props) {
  return (
    <RowWithBigCenter
      left={<Image source={leftIcon} style={styles.logo} />}
      center={
        typeof title === "string" ? (
          <Text style={textStyles.pageHeading} selectable={false} accessibilityRole="header">
            {title}
          </Text>
        ) : (
          title
        )
      }
      right={rightComponent}
      style={[styles.header, style]}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 15 },
  center: { flex: 1 },
  header: { paddingVertical: 15 },
  logo: { width: 40, height: 40 },
});
