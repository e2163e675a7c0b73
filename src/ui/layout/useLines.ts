import { useWindowDimensions } from "react-native";

/** How many lines a text may take. Where the phone's text is larger, the same words need more of them, and break worse. */
export const linesAt = (fontScale: number, lines: number) => (fontScale > 1 ? Math.ceil(lines * fontScale) + 1 : lines);

export const useLines = (lines: number) => linesAt(useWindowDimensions().fontScale, lines);
