import { CameraView } from "expo-camera";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { type CameraPrompt, requestCamera } from "./cameraPermission";

export type BarcodeCameraProps = {
  isPaused: boolean;
  /** Takes the text of every QR, EAN-13 and EAN-8 code, again and again while one is in the picture. */
  onRead: (text: string) => void;
  permissionPrompt: CameraPrompt;
  /** Phones: the member, or an earlier answer, keeps the camera from the app. Browsers offer a way to change that. */
  onRefused: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Reads codes; stays empty without the permission to use the camera. */
export function BarcodeCamera({ isPaused, onRead, permissionPrompt, onRefused, style }: BarcodeCameraProps) {
  const camera = useRef<CameraView>(null);
  const [isAllowed, setIsAllowed] = useState(false);
  const [prompt] = useState(permissionPrompt);

  const refuse = useEffectEvent(onRefused);
  useEffect(() => {
    requestCamera(prompt).then(
      (isGranted) => (isGranted ? setIsAllowed(true) : refuse()),
      () => {},
    );
  }, [prompt]);

  useEffect(() => {
    if (!isAllowed || !isPaused) return;
    camera.current?.pausePreview();
    return () => void camera.current?.resumePreview();
  }, [isAllowed, isPaused]);

  if (!isAllowed) return <View style={style} />;
  return (
    <CameraView
      ref={camera}
      style={style}
      facing="back"
      mute
      // An iPhone's camera would run on behind a paused preview, with its green light on.
      active={!isPaused}
      barcodeScannerSettings={{ barcodeTypes: ["qr", "ean13", "ean8"] }}
      onBarcodeScanned={isPaused ? undefined : ({ data }) => onRead(data)}
    />
  );
}
