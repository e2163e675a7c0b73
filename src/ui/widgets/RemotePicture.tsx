import { Image } from "expo-image";
import { type ColorValue, type ImageSourcePropType, StyleSheet } from "react-native";

export type RemotePictureProps = {
  source: ImageSourcePropType;
  resizeMode?: "contain" | "cover";
  tintColor?: ColorValue;
  accessibilityLabel?: string;
  onLoad?: () => void;
  onError?: () => void;
};

/** Fills its frame with a picture that may have to come from afar; the device keeps it for the next time. */
export function RemotePicture({ resizeMode, onLoad, onError, tintColor, ...picture }: RemotePictureProps) {
  return (
    <Image
      {...picture}
      contentFit={resizeMode}
      tintColor={tintColor as string}
      style={StyleSheet.absoluteFill}
      onLoad={onLoad}
      onError={onError}
    />
  );
}
