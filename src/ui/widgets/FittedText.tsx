import { Text, type TextProps } from "react-native";

/** A line that shrinks a little before it is cut. */
export const FittedText = (text: TextProps) => (
  <Text minimumFontScale={0.8} {...text} numberOfLines={1} adjustsFontSizeToFit allowFontScaling={false} />
);
