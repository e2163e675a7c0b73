import "leaflet/dist/leaflet.css";
import leaflet from "leaflet";
import { useEffect, useImperativeHandle, useRef, useState } from "react";
import { createClusters, type MapView } from "./createClusters";
import { LeafletMap } from "./leafletMap";
import { addBackdrop } from "./mapBackdrop";
import type { MapRegion, ShopMapProps } from "./mapTypes";

const LONGEST_MOVE_MS = 500;

const boundsOf = ({ latitude, longitude, latitudeDelta, longitudeDelta }: MapRegion) =>
  leaflet.latLngBounds(
    [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
    [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
  );

const viewOf = (map: leaflet.Map): MapView => {
  const bounds = map.getBounds();
  return {
    west: bounds.getWest(),
    south: bounds.getSouth(),
    east: bounds.getEast(),
    north: bounds.getNorth(),
    zoom: map.getZoom(),
  };
};

export function BrowserMap(props: ShopMapProps<unknown>) {
  const { ref, initialRegion, items, accessor, clusterRadius, minZoom, renderItem, renderCluster, children } = props;
  const element = useRef<HTMLDivElement>(null);
  const [firstRegion] = useState(initialRegion);
  const [map, setMap] = useState<leaflet.Map>();
  const [view, setView] = useState<MapView>();

  useEffect(() => {
    const created = leaflet.map(element.current as HTMLDivElement, { zoomControl: false, minZoom: 4, maxZoom: 17 });
    created.fitBounds(boundsOf(firstRegion));
    addBackdrop(created);
    const update = () => setView(viewOf(created));
    created.on("moveend", update);
    update();
    setMap(created);
    return () => {
      created.off("moveend", update);
      // A zoom or a swipe goes on for a moment, and would throw without its map.
      setTimeout(() => created.remove(), LONGEST_MOVE_MS);
    };
  }, [firstRegion]);

  // Only what is in view is drawn: a flight to another town would show nothing but sea on its way.
  useImperativeHandle(ref, () => ({ animateToRegion: (region) => map?.fitBounds(boundsOf(region)) }), [map]);

  const index = createClusters(items, { accessor, radius: clusterRadius, minZoom });
  const { clusters, singles } = view ? index.within(view) : { clusters: [], singles: [] };

  return (
    <div ref={element} style={{ flex: 1, minHeight: 0, zIndex: 0, background: "#d3e7f2" }}>
      {map && (
        <LeafletMap value={{ leaflet, map }}>
          {clusters.map((cluster) =>
            renderCluster(cluster, () => {
              map.flyTo([cluster.coordinate.latitude, cluster.coordinate.longitude], index.zoomInto(cluster));
            }),
          )}
          {singles.map(renderItem)}
          {children}
        </LeafletMap>
      )}
    </div>
  );
}
