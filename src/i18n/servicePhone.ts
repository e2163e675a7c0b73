import { BuildConfig } from "#/platform/buildConfig";

/** The customer service's number in groups of three digits. */
export const servicePhone = (separator: " " | ".") =>
  BuildConfig.TEXT_SERVICE_PHONE.replace(/\D/g, "").replace(/\d{3}(?=\d)/g, `$&${separator}`);
