import type { ImageURISource } from "react-native";
import type { RemotePictureProps } from "./RemotePicture";

const fits = { contain: "contain", cover: "cover", stretch: "fill", center: "scale-down" } as const;

/** The browser's own element: long lists of products scroll smoothly with nothing around it. */
export function RemotePicture({
  source,
  resizeMode = "cover",
  accessibilityLabel,
  onLoad,
  onError,
}: RemotePictureProps) {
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
