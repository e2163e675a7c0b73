import { Image, type ImageProps, StyleSheet } from "react-native";

/** Safari goes on showing an image in its first colour, so each colour gets an image of its own. */
export const TintedImage = (props: ImageProps) => (
  <Image key={String(props.tintColor ?? StyleSheet.flatten(props.style)?.tintColor)} {...props} />
);
