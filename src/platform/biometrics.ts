import {
  AuthenticationType,
  authenticateAsync,
  cancelAuthenticate,
  isEnrolledAsync,
  type LocalAuthenticationError,
  supportedAuthenticationTypesAsync,
} from "expo-local-authentication";
import { Platform } from "react-native";

export type AuthenticationRequest = {
  /** What the system's prompt says. */
  description: string;
  /** The prompt's button that ends it. */
  cancelText: string;
  /** iOS: the device's passcode serves as well. */
  fallbackEnabled?: boolean;
  /** Android: told of a failed attempt with the name "AuthenticationNotMatch", "DeviceLocked" or another. */
  onAttempt?: (error: Error) => void;
};

const named = (name: string) => Object.assign(new Error(name), { name });

/** "Face ID", "Touch ID" or "Fingerprint"; rejects without a sensor that is ready for use. */
export async function getSensorType(): Promise<string> {
  if (!(await isEnrolledAsync())) throw named("FingerprintScannerNotEnrolled");
  const types = await supportedAuthenticationTypesAsync();
  const isFaceOnly =
    types.includes(AuthenticationType.FACIAL_RECOGNITION) && !types.includes(AuthenticationType.FINGERPRINT);
  if (isFaceOnly) return "Face ID";
  return Platform.OS === "ios" ? "Touch ID" : "Fingerprint";
}

const ATTEMPT_NAMES: Partial<Record<LocalAuthenticationError, string>> = {
  lockout: "DeviceLocked",
  authentication_failed: "AuthenticationNotMatch",
};

/** Rejects with an error named "AuthenticationFailed" after too many attempts, else with the system's own name. */
export async function authenticate({ description, cancelText, fallbackEnabled, onAttempt }: AuthenticationRequest) {
  const result = await authenticateAsync({
    promptMessage: description,
    cancelLabel: cancelText,
    disableDeviceFallback: Platform.OS !== "ios" || !fallbackEnabled,
  });
  if (result.success) return;
  if (Platform.OS === "android") onAttempt?.(named(ATTEMPT_NAMES[result.error] ?? result.error));
  throw named(result.error === "lockout" ? "AuthenticationFailed" : result.error);
}

/** Takes the system's prompt away. iOS does so by itself. */
export const release = async (): Promise<void> => {
  if (Platform.OS === "android") await cancelAuthenticate();
};
