import { intersection } from "es-toolkit/array/intersection";
import { union } from "es-toolkit/array/union";
import { isEqual } from "es-toolkit/predicate/isEqual";
import {
  Children,
  type ReactElement,
  type ReactNode,
  useImperativeHandle,
  useRef,
  useState,
  useSyncExternalStore,
} from "react";
import { Image, Platform, useWindowDimensions } from "react-native";
import MapView, { Marker } from "react-native-maps";
import { currentAppState, onAppStateChange } from "../appState";
import { createClusters, degreesFor, zoomFor } from "./createClusters";
import type { MapCluster, MapMarkerProps, ShopMapProps } from "./mapTypes";

export const MapMarker = ({ id, label, image, children, ...marker }: MapMarkerProps) => (
  <Marker {...marker} identifier={id} accessibilityLabel={label} image={Platform.OS === "android" ? image : undefined}>
    {/* Apple's map never loads the picture of a marker. */}
    {image !== undefined && Platform.OS === "ios" && <Image source={image} />}
    {children}
  </Marker>
);

/**
 * Keeps the order of markers, with new ones at the end. Android's map forgets a marker when another one is put in its
 * place, and one that comes while the app is not in front, as under the system's question for the position. It would show
 * them for good.
 */
function useSteadyOrder(markers: ReactNode) {
  const elements = Children.toArray(markers) as ReactElement[];
  const [order, setOrder] = useState<ReactElement["key"][]>([]);
  const isInFront = useSyncExternalStore(onAppStateChange, () => currentAppState() !== "background");
  const keys = elements.map(({ key }) => key);
  const staying = intersection(order, keys);
  const newOrder = isInFront ? union(staying, keys) : staying;
  if (!isEqual(newOrder, order)) setOrder(newOrder);
  return newOrder.map((key) => elements[keys.indexOf(key)]);
}

/** A map that fills its parent and draws items close together as one. */
export function ShopMap<Item>(props: ShopMapProps<Item>) {
  const { ref, initialRegion, items, accessor, clusterRadius, minZoom, renderItem, renderCluster, children } = props;
  const [region, setRegion] = useState(initialRegion);
  const { width } = useWindowDimensions();
  const map = useRef<MapView>(null);

  useImperativeHandle(ref, () => ({ animateToRegion: (target) => map.current?.animateToRegion(target) }), []);

  const index = createClusters(items, { accessor, radius: clusterRadius, minZoom });
  const { latitude, longitude, latitudeDelta, longitudeDelta } = region;
  const { clusters, singles } = index.within({
    west: longitude - longitudeDelta / 2,
    east: longitude + longitudeDelta / 2,
    south: latitude - latitudeDelta / 2,
    north: latitude + latitudeDelta / 2,
    zoom: zoomFor(width, longitudeDelta),
  });

  function open(cluster: MapCluster) {
    // Apple's maps know no zoom.
    const degrees = degreesFor(width, index.zoomInto(cluster));
    map.current?.animateToRegion({ ...cluster.coordinate, latitudeDelta: degrees, longitudeDelta: degrees });
  }

  const markers = useSteadyOrder([
    clusters.map((cluster) => renderCluster(cluster, () => open(cluster))),
    singles.map(renderItem),
    children,
  ]);

  return (
    <MapView
      ref={map}
      style={{ flex: 1 }}
      initialRegion={initialRegion}
      onRegionChangeComplete={setRegion}
      toolbarEnabled={false}
      showsIndoors={false}
      showsIndoorLevelPicker={false}
      showsTraffic={false}
      showsPointsOfInterests={false}
      showsBuildings={false}
      removeClippedSubviews={Platform.OS === "android"}
    >
      {markers}
    </MapView>
  );
}
