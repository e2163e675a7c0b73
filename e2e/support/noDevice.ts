/** Stands in for the device where a journey looks up the app's texts. */
export const BuildConfig = new Proxy({}, { get: () => "" });
export const getDeviceLocale = () => "";
