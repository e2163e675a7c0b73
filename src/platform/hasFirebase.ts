import { TurboModuleRegistry } from "react-native";

/** A build without Firebase's own configuration files has nothing native of it, and its library fails when touched. */
export const hasFirebase = TurboModuleRegistry.get("NativeRNFBTurboApp") !== null;
