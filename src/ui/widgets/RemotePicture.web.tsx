import { Image, type ImageURISource, StyleSheet } from "react-native";
import type { RemotePictureProps } from "./RemotePicture";

const fits = { contain: "contain", cover: "cover", stretch: "fill", center: "scale-down" } as const;

/** The browser's own element: long lists of products scroll smoothly with nothing around it. */
export function RemotePicture({
  source,
  resizeMode = "cover",
  tintColor,
  accessibilityLabel,
  onLoad,
  onError,
}: RemotePictureProps) {
  if (tintColor) {
    return (
      <Image
        {...{ source, resizeMode, accessibilityLabel, onLoad, onError }}
        style={[StyleSheet.absoluteFill, { width: "100%", height: "100%", tintColor }]}
      />
    );
  }
  return (
    <img
      src={(source as ImageURISource).uri}
      alt={accessibilityLabel ?? ""}
      draggable={false}
      onLoad={onLoad}
      onError={onError}
      style={{ position: "absolute", width: "100%", height: "100%", objectFit: fits[resizeMode] }}
    />
  );
}
