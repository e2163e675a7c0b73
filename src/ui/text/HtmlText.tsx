import { type StyleProp, StyleSheet, Text, type TextStyle } from "react-native";
import { AppFonts } from "#/ui/theme/AppFonts";
import { htmlRuns } from "./htmlRuns";

type Props = { html: string; style?: StyleProp<TextStyle> };

/** A short text in which line breaks, paragraphs, bold and italic are drawn; nothing else of the markup is. */
export function HtmlText({ html, style }: Props) {
  return (
    <Text style={style}>
      {htmlRuns(html).map(({ text, isBold, isItalic }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a run is nothing but its place in the text
        <Text key={place} style={[isBold && styles.bold, isItalic && styles.italic]}>
          {text}
        </Text>
      ))}
    </Text>
  );
}

const styles = StyleSheet.create({
  bold: { fontFamily: AppFonts.Nunito_Bold },
  italic: { fontStyle: "italic" },
});
