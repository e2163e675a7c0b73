import { useEffect, useState } from "react";
import { View } from "react-native";
import { type CameraPrompt, requestCamera } from "./cameraPermission";
import { type ScannerProps, ScannerView } from "./ScannerView";

export type BarcodeCameraProps = ScannerProps & { permissionPrompt: CameraPrompt };

/** Reads codes; stays empty without the permission to use the camera. */
export function BarcodeCamera({ permissionPrompt, ...scanner }: BarcodeCameraProps) {
  const [isAllowed, setIsAllowed] = useState(false);
  const [prompt] = useState(permissionPrompt);

  useEffect(() => {
    requestCamera(prompt).then(setIsAllowed, () => {});
  }, [prompt]);

  return isAllowed ? <ScannerView {...scanner} /> : <View style={scanner.style} />;
}
