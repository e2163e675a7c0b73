import { getAndroidId, getIosIdForVendorAsync } from "expo-application";
import * as Device from "expo-device";
import { Platform } from "react-native";
import { getDeviceLocale } from "./deviceLocale";

export type DeviceFacts = {
  systemName: string;
  systemVersion: string;
  buildId: string;
  manufacturer: string;
  model: string;
  /** "Handset", "Tablet", "Desktop", "Tv" or "unknown". */
  type: string;
  /** "es_ES" */
  language: string;
};

const TYPES: Partial<Record<Device.DeviceType, string>> = {
  [Device.DeviceType.PHONE]: "Handset",
  [Device.DeviceType.TABLET]: "Tablet",
  [Device.DeviceType.DESKTOP]: "Desktop",
  [Device.DeviceType.TV]: "Tv",
};

/** Stays the same as long as the app is installed. */
export const getUniqueId = async (): Promise<string> =>
  (Platform.OS === "ios" ? await getIosIdForVendorAsync() : getAndroidId()) ?? "";

export const isTablet = () => Device.deviceType === Device.DeviceType.TABLET;

export const getDeviceFacts = (): DeviceFacts => ({
  // On Samsung's and other makers' Android phones the library gives the name of a build.
  systemName: Platform.OS === "android" ? "Android" : (Device.osName ?? ""),
  systemVersion: Device.osVersion ?? "",
  buildId: Device.osBuildId ?? "",
  manufacturer: Device.manufacturer ?? "",
  model: Device.modelName ?? "",
  type: TYPES[Device.deviceType ?? Device.DeviceType.UNKNOWN] ?? "unknown",
  language: getDeviceLocale(),
});

export const platformWord = (): "ios" | "android" => (Platform.OS === "ios" ? "ios" : "android");
