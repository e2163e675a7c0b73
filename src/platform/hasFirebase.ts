import { getApps } from "@react-native-firebase/app";

/** A build without Firebase's own configuration files has no Firebase. */
export const hasFirebase = getApps().length > 0;
