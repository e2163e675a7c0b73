import { Camera } from "expo-camera";

/** What Android's user reads before the system asks for the camera. */
export type CameraPrompt = { title: string; message: string; button: string };

export const requestCamera = async (_prompt: CameraPrompt): Promise<boolean> =>
  (await Camera.requestCameraPermissionsAsync()).granted;
