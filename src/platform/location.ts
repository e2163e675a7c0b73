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

type Geocoder = {
  find: (text: string) => Promise<(Position & Address)[]>;
  findAt: (latitude: number, longitude: number) => Promise<Address[]>;
};

/**
 * The app's own search on Android. That of the library serves only people who share their own position, and while it
 * waits for an answer, every other call of an Expo module waits, too: even requests, which ask for the connection first.
 */
const androidGeocoder = () =>
  Platform.OS === "android" ? requireOptionalNativeModule<Geocoder>("Geocoder") : undefined;

/** What lies at a position, the nearest first. */
export async function findPlacesAt(position: Position): Promise<Place[]> {
  const { latitude, longitude } = position;
  const addresses = await (androidGeocoder()?.findAt(latitude, longitude) ?? Location.reverseGeocodeAsync(position));
  return addresses.map((address) => placeOf(position, address));
}

/** Places for a typed address; an empty list when nothing was found. */
export async function findPlaces(text: string): Promise<Place[]> {
  const found = await androidGeocoder()?.find(text);
  if (found) return found.map((place) => placeOf(place, place));
  const positions = await Location.geocodeAsync(text);
  return Promise.all(
    positions.map(async (position) => {
      // The position alone still serves a map.
      const [address] = await Location.reverseGeocodeAsync(position).catch(() => []);
      return placeOf(position, address);
    }),
  );
}
