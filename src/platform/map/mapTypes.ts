import type { ReactNode, Ref } from "react";

type MapPoint = { latitude: number; longitude: number };

/** A centre and how many degrees the map shows around it. */
export type MapRegion = MapPoint & { latitudeDelta: number; longitudeDelta: number };

/** Nearby items drawn as one. */
export type MapCluster = { clusterId: number; coordinate: MapPoint; pointCount: number };

export type ShopMapHandle = { animateToRegion: (region: MapRegion) => void };

export type ShopMapProps<Item> = {
  ref?: Ref<ShopMapHandle>;
  initialRegion: MapRegion;
  items: Item[];
  /** Longitude and latitude of an item. */
  accessor: (item: Item) => [number, number];
  /** How near, in points, items stand that are drawn as one. */
  clusterRadius: number;
  minZoom: number;
  /** Both draw a `MapMarker` with a key. A press on a cluster takes the map closer. */
  renderItem: (item: Item) => ReactNode;
  renderCluster: (cluster: MapCluster, onPress: () => void) => ReactNode;
  /** Further markers. */
  children?: ReactNode;
};

export type MapMarkerProps = {
  id: string;
  coordinate: MapPoint;
  /** What a screen reader says. */
  label: string;
  /** A picture of the app; or draw the marker as children. */
  image?: number;
  /** The point of the picture that stands on the coordinate, from its top left corner: 0 to 1. */
  anchor?: { x: number; y: number };
  /** iOS: moves the picture by so many points instead. */
  centerOffset?: { x: number; y: number };
  onPress?: () => void;
  children?: ReactNode;
};
