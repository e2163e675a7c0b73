import { BuildConfig } from "#/platform/buildConfig";
import { startCrashReporter } from "#/platform/crashReporter";

/** Loaded before anything else, so that no error goes unreported. */
startCrashReporter((report) => {
  report.context = `${BuildConfig.ENV} ${report.context ?? ""}`;
});
