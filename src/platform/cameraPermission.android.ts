import { PermissionsAndroid } from "react-native";
import type { CameraPrompt } from "./cameraPermission";

export const requestCamera = async ({ title, message, button }: CameraPrompt): Promise<boolean> => {
  const rationale = { title, message, buttonPositive: button };
  const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.CAMERA, rationale);
  return answer === PermissionsAndroid.RESULTS.GRANTED;
};
