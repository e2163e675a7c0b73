const {
  AndroidConfig,
  withAndroidManifest,
  withAppDelegate,
  withInfoPlist,
  withMainApplication,
} = require("expo/config-plugins");
const insertAfter = require("./insertAfter");

/**
 * Starts the crash reporter together with the native app, so that it also reports what fails before any script runs.
 */
module.exports = function withCrashReporter(config, { apiKey }) {
  config = withAndroidManifest(config, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(application, "com.bugsnag.android.API_KEY", apiKey);
    return mod;
  });
  config = withMainApplication(config, (mod) => {
    const { contents } = mod.modResults;
    const imported = insertAfter(contents, /^package .*$/m, "\nimport com.bugsnag.android.Bugsnag");
    mod.modResults.contents = insertAfter(imported, /^ *super\.onCreate\(\)$/m, "    Bugsnag.start(this)");
    return mod;
  });
  config = withInfoPlist(config, (mod) => {
    mod.modResults.bugsnag = { apiKey };
    return mod;
  });
  return withAppDelegate(config, (mod) => {
    const { contents } = mod.modResults;
    const imported = insertAfter(contents, /^(internal |public )?import Expo$/m, "import Bugsnag");
    mod.modResults.contents = insertAfter(imported, /didFinishLaunchingWithOptions[^{]*\{$/m, "    Bugsnag.start()");
    return mod;
  });
};
