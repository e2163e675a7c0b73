import type { LocationPermission, Place, Position } from "./location";

const WORDS = { granted: "granted", prompt: "denied", denied: "blocked" } as const;

const positionOf = ({ coords }: GeolocationPosition): Position => ({
  latitude: coords.latitude,
  longitude: coords.longitude,
});

/** The names of Spain's towns weigh more than the app: they load with the first search. */
const loadTowns = () => import("./map/spanishTowns");

export const isLocationServiceOn = async (): Promise<boolean> => "geolocation" in navigator;

export const checkLocationPermission = async (): Promise<LocationPermission> =>
  WORDS[(await navigator.permissions.query({ name: "geolocation" })).state];

export const getPosition = () =>
  new Promise<Position>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition((fix) => resolve(positionOf(fix)), reject);
  });

/**
 * A browser asks by itself when a page wants the position. Safari before version 26 goes on saying "prompt" after a yes,
 * so the position itself is the answer, also one that cannot be found at the moment.
 */
export const requestLocationPermission = (): Promise<LocationPermission> =>
  getPosition().then(
    () => "granted",
    ({ code, PERMISSION_DENIED }: GeolocationPositionError) =>
      code === PERMISSION_DENIED ? checkLocationPermission() : "granted",
  );

export function watchPosition(listener: (fix: { coords: Position }) => void) {
  const options = { enableHighAccuracy: true, timeout: 15_000, maximumAge: 60_000 };
  const tell = (fix: GeolocationPosition) => listener({ coords: positionOf(fix) });
  const watch = navigator.geolocation.watchPosition(tell, () => {}, options);
  return () => navigator.geolocation.clearWatch(watch);
}

export const findPlacesAt = async (position: Position): Promise<Place[]> => (await loadTowns()).townsAt(position);

export const findPlaces = async (text: string): Promise<Place[]> => (await loadTowns()).townsNamed(text);
