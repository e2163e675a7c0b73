import { TurboModuleRegistry } from "react-native";

/**
 * Whether the build has Firebase. Without its configuration files the native part is left out, and its library throws.
 */
export const hasFirebase = TurboModuleRegistry.get("NativeRNFBTurboApp") !== null;
