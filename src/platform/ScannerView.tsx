import { CameraView } from "expo-camera";
import { useEffect, useRef } from "react";
import type { BarcodeCameraProps } from "./BarcodeCamera";

/** The camera's picture once its use is allowed. */
export function ScannerView({ isPaused, onRead, style }: Omit<BarcodeCameraProps, "permissionPrompt">) {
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
