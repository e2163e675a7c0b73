import { getTrackingPermissionsAsync, isAvailable, requestTrackingPermissionsAsync } from "expo-tracking-transparency";

/** iOS: whether the member may be followed across apps. Elsewhere nobody asks. */
export type TrackingPermission = "unavailable" | "not-determined" | "denied" | "authorized";

const WORDS = { undetermined: "not-determined", denied: "denied", granted: "authorized" } as const;

export const checkTrackingPermission = async (): Promise<TrackingPermission> =>
  isAvailable() ? WORDS[(await getTrackingPermissionsAsync()).status] : "unavailable";

export const requestTrackingPermission = async (): Promise<TrackingPermission> =>
  isAvailable() ? WORDS[(await requestTrackingPermissionsAsync()).status] : "unavailable";
