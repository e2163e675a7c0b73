/** An image whose `tintColor` changes while it is shown. */
export { Image as TintedImage } from "react-native";
