import { requireOptionalNativeModule } from "expo";
import * as Location from "expo-location";
import { Platform } from "react-native";

export type Position = { latitude: number; longitude: number };

/** "denied" means that the system would still ask, "blocked" that only its settings help. */
export type LocationPermission = "granted" | "denied" | "blocked";

export type Place = {
  position: { lat: number; lng: number };
  streetName?: string;
  postalCode?: string;
  locality?: string;
  subLocality?: string;
  subAdministrativeArea?: string;
  country?: string;
};

const wordFor = ({ granted, canAskAgain }: Location.LocationPermissionResponse): LocationPermission => {
  if (granted) return "granted";
  return canAskAgain ? "denied" : "blocked";
};

type Address = Partial<Location.LocationGeocodedAddress>;

const placeOf = ({ latitude, longitude }: Position, address?: Address): Place => ({
  position: { lat: latitude, lng: longitude },
  streetName: address?.street ?? undefined,
  postalCode: address?.postalCode ?? undefined,
  locality: address?.city ?? undefined,
  subLocality: address?.district ?? undefined,
  subAdministrativeArea: address?.subregion ?? undefined,
  country: address?.country ?? undefined,
});

export const isLocationServiceOn = (): Promise<boolean> => Location.hasServicesEnabledAsync();

export const checkLocationPermission = () => Location.getForegroundPermissionsAsync().then(wordFor);

export const requestLocationPermission = () => Location.requestForegroundPermissionsAsync().then(wordFor);

/** Android may first ask whether it may use networks to find the position. With `isQuiet` it does not ask. */
export async function getPosition({ isQuiet = false } = {}): Promise<Position> {
  const { coords } = await Location.getCurrentPositionAsync({ mayShowUserSettingsDialog: !isQuiet });
  return { latitude: coords.latitude, longitude: coords.longitude };
}

/** Tells the position again and again, until the function returned is called. Failures are silent. */
export function watchPosition(listener: (fix: { coords: Position }) => void) {
  const options = { accuracy: Location.Accuracy.High };
  const watching = Location.watchPositionAsync(options, listener, () => {}).catch(() => undefined);
  return () => {
    watching.then((watch) => watch?.remove());
  };
}

/** What lies at a position, the nearest first. */
export async function findPlacesAt(position: Position): Promise<Place[]> {
  const addresses = await Location.reverseGeocodeAsync(position);
  return addresses.map((address) => placeOf(position, address));
}

type Geocoder = { find: (text: string) => Promise<(Position & Address)[]> };

/** Places for a typed address; an empty list when nothing was found. */
export async function findPlaces(text: string): Promise<Place[]> {
  // On Android the library searches only for people who share their own position, so the app has a module of its own.
  const geocoder = Platform.OS === "android" && requireOptionalNativeModule<Geocoder>("Geocoder");
  if (geocoder) return (await geocoder.find(text)).map((found) => placeOf(found, found));
  const positions = await Location.geocodeAsync(text);
  return Promise.all(
    positions.map(async (position) => {
      // The position alone still serves a map.
      const [address] = await Location.reverseGeocodeAsync(position).catch(() => []);
      return placeOf(position, address);
    }),
  );
}
