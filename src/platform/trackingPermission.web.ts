import type { TrackingPermission } from "./trackingPermission";

export const checkTrackingPermission = async (): Promise<TrackingPermission> => "unavailable";

export const requestTrackingPermission = async (): Promise<TrackingPermission> => "unavailable";
