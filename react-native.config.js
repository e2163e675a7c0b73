const { existsSync } = require("node:fs");
const { join } = require("node:path");

// Gradle and CocoaPods also read this file without Expo's command line, which would have loaded the settings.
const settings = join(__dirname, ".env");
if (existsSync(settings)) process.loadEnvFile(settings);

const { ANDROID_GOOGLE_SERVICES_FILE, IOS_GOOGLE_SERVICES_FILE } = process.env;
const hasFirebase = ANDROID_GOOGLE_SERVICES_FILE && IOS_GOOGLE_SERVICES_FILE;

const leftOut = { platforms: { android: null, ios: null } };

module.exports = {
  dependencies: {
    // Only Android uses NFC. Linked on iOS, Apple's reviewers would ask to see it in use.
    "react-native-nfc-manager": { platforms: { ios: null } },
    // Leave Firebase out when its configuration files are missing, as it cannot be built without them.
    ...(!hasFirebase && {
      "@react-native-firebase/analytics": leftOut,
      "@react-native-firebase/app": leftOut,
      "@react-native-firebase/remote-config": leftOut,
    }),
  },
};
