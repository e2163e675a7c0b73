import Supercluster from "supercluster";
import type { MapCluster } from "./mapTypes";

const CLOSEST_ZOOM = 17;

/** The width of the world at zoom 0, in points: maps on phones and in browsers share it. */
const TILE = 256;

export type MapView = { west: number; south: number; east: number; north: number; zoom: number };

/** The zoom at which so many degrees of longitude fill a width in points. */
export const zoomFor = (width: number, longitudeDelta: number) => Math.log2((360 * width) / TILE / longitudeDelta);

/** How many degrees of longitude fill a width in points at a zoom. */
export const degreesFor = (width: number, zoom: number) => (360 * width) / TILE / 2 ** zoom;

export function createClusters<Item>(
  items: Item[],
  { accessor, radius, minZoom }: { accessor: (item: Item) => [number, number]; radius: number; minZoom: number },
) {
  const index = new Supercluster<{ item: Item }>({ radius, minZoom, maxZoom: CLOSEST_ZOOM - 1, extent: TILE });
  index.load(
    items.map((item) => ({
      type: "Feature",
      properties: { item },
      geometry: { type: "Point", coordinates: accessor(item) },
    })),
  );

  return {
    /** What to draw in a part of the map. */
    within({ west, south, east, north, zoom }: MapView) {
      const clusters: MapCluster[] = [];
      const singles: Item[] = [];
      for (const { geometry, properties } of index.getClusters([west, south, east, north], Math.round(zoom))) {
        const [longitude, latitude] = geometry.coordinates;
        if ("cluster" in properties)
          clusters.push({
            clusterId: properties.cluster_id,
            coordinate: { latitude, longitude },
            pointCount: properties.point_count,
          });
        else singles.push(properties.item);
      }
      return { clusters, singles };
    },
    /** The zoom at which a cluster falls apart. */
    zoomInto: ({ clusterId }: MapCluster) => index.getClusterExpansionZoom(clusterId),
  };
}
