import { BuildConfig } from "#/platform/buildConfig";

/** The customer service's number in groups of three digits, which stay on one line. */
export const servicePhone = (separator: " " | ".") =>
  BuildConfig.TEXT_SERVICE_PHONE.replace(/\D/g, "")
    .replace(/\d{3}(?=\d)/g, `$&${separator}`)
    .replaceAll(" ", "\u00a0");
