import type { DeviceFacts } from "./device";

const ID_ITEM = "device-id";

function createId() {
  const id = crypto.randomUUID();
  localStorage.setItem(ID_ITEM, id);
  return id;
}

export const getUniqueId = async (): Promise<string> => localStorage.getItem(ID_ITEM) ?? createId();

/** In the browser the app is a column of a phone's width. */
export const isTablet = () => false;

export const getDeviceFacts = (): DeviceFacts => ({
  systemName: "web",
  systemVersion: navigator.userAgent.match(/(?:Firefox|Chrome|Version)\/([\d.]+)/)?.[1] ?? "",
  buildId: "",
  manufacturer: navigator.vendor,
  model: "",
  type: "Desktop",
  language: navigator.language.replaceAll("-", "_"),
});

/** The services know apps for Android and iOS only: a browser counts as Android. */
export const platformWord = (): "ios" | "android" => "android";
