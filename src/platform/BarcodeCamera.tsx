import { useEffect, useState } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { type CameraPrompt, requestCamera } from "./cameraPermission";
import { ScannerView } from "./ScannerView";

export type BarcodeCameraProps = {
  isPaused: boolean;
  /** Takes the text of every QR, EAN-13 and EAN-8 code, again and again while one is in the picture. */
  onRead: (text: string) => void;
  permissionPrompt: CameraPrompt;
  style?: StyleProp<ViewStyle>;
};

/** Reads codes; stays empty without the permission to use the camera. */
export function BarcodeCamera({ permissionPrompt, ...scanner }: BarcodeCameraProps) {
  const [isAllowed, setIsAllowed] = useState(false);
  const [prompt] = useState(permissionPrompt);

  useEffect(() => {
    requestCamera(prompt).then(setIsAllowed, () => {});
  }, [prompt]);

  return isAllowed ? <ScannerView {...scanner} /> : <View style={scanner.style} />;
}
