import { CameraView } from "expo-camera";
import { useEffect, useRef } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export type ScannerProps = {
  isPaused: boolean;
  /** Takes the text of every QR, EAN-13 and EAN-8 code, again and again while one is in the picture. */
  onRead: (text: string) => void;
  style?: StyleProp<ViewStyle>;
};

/** The camera's picture once its use is allowed. */
export function ScannerView({ isPaused, onRead, style }: ScannerProps) {
  const camera = useRef<CameraView>(null);

  useEffect(() => {
    if (isPaused) camera.current?.pausePreview();
    else camera.current?.resumePreview();
  }, [isPaused]);

  return (
    <CameraView
      ref={camera}
      style={style}
      facing="back"
      mute
      barcodeScannerSettings={{ barcodeTypes: ["qr", "ean13", "ean8"] }}
      onBarcodeScanned={isPaused ? undefined : ({ data }) => onRead(data)}
    />
  );
}
