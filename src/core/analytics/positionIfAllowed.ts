import { checkLocationPermission, getPosition, isLocationServiceOn, type Position } from "#/platform/location";

/** Where the device is, when its owner has already allowed the app to know. Never asks, and never fails. */
export async function positionIfAllowed(): Promise<Position | undefined> {
  try {
    if (!(await isLocationServiceOn()) || (await checkLocationPermission()) !== "granted") return undefined;
    return await getPosition({ isQuiet: true });
  } catch {
    return undefined;
  }
}
