import { useState } from "react";
import { Image, type ImageURISource, StyleSheet } from "react-native";
import type { RemotePictureProps } from "./RemotePicture";

/** The browser's own element: long lists of products scroll smoothly with nothing around it. */
export function RemotePicture({
  source,
  resizeMode = "cover",
  tintColor,
  accessibilityLabel,
  onLoad,
  onError,
}: RemotePictureProps) {
  const { uri } = source as ImageURISource;
  const [broken, setBroken] = useState<string>();
  if (tintColor) {
    return (
      <Image
        {...{ source, resizeMode, accessibilityLabel, onLoad, onError }}
        style={[StyleSheet.absoluteFill, { width: "100%", height: "100%", tintColor }]}
      />
    );
  }
  // Browsers draw a sign of their own for a picture that they cannot load.
  if (uri && uri === broken) return null;
  return (
    <img
      src={uri}
      alt={accessibilityLabel ?? ""}
      draggable={false}
      onLoad={onLoad}
      onError={() => {
        setBroken(uri);
        onError?.();
      }}
      style={{ position: "absolute", width: "100%", height: "100%", objectFit: resizeMode }}
    />
  );
}
