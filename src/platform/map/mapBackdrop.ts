import atlas from "es-atlas/es/provinces.json";
import leaflet from "leaflet";
import { feature } from "topojson-client";
import type { GeometryCollection, Topology } from "topojson-specification";

const topology = atlas as unknown as Topology<{ provinces: GeometryCollection }>;

/** From here on a map shows towns, not provinces. */
const TOWN_ZOOM = 10;

const land = { color: "#cbc4b4", weight: 1, fillColor: "#f7f4ec", fillOpacity: 1 };

function label(name: string) {
  const text = document.createElement("span");
  text.textContent = name.split("/")[0];
  text.style.cssText =
    "position:absolute;translate:-50% -50%;width:max-content;max-width:120px;text-align:center;color:#8a8373;font:12px sans-serif";
  return leaflet.divIcon({ html: text, className: "", iconSize: [0, 0] });
}

/** Draws Spain from the app's own data: no map server learns where a member looks. */
export function addBackdrop(map: leaflet.Map) {
  const provinces = leaflet.geoJSON(feature(topology, topology.objects.provinces), { interactive: false, style: land });
  const towns = leaflet.layerGroup();
  let isOpen = true;

  const drawTowns = async () => {
    const { townsWithin } = await import("./spanishTowns");
    // The first time takes a while.
    if (!isOpen || map.getZoom() < TOWN_ZOOM) return;
    const view = map.getBounds();
    const [west, south, east, north] = [view.getWest(), view.getSouth(), view.getEast(), view.getNorth()];
    towns.clearLayers();
    for (const { name, shape, bounds } of townsWithin({ west, south, east, north })) {
      leaflet.geoJSON(shape, { interactive: false, style: land }).addTo(towns);
      // In the middle of what is seen of the town.
      const latitude = (Math.max(south, bounds.south) + Math.min(north, bounds.north)) / 2;
      const longitude = (Math.max(west, bounds.west) + Math.min(east, bounds.east)) / 2;
      const options = { icon: label(name), interactive: false, keyboard: false, zIndexOffset: -1000 };
      leaflet.marker([latitude, longitude], options).addTo(towns);
    }
    provinces.remove();
    towns.addTo(map);
  };

  const draw = () => {
    if (map.getZoom() >= TOWN_ZOOM) {
      // Without them the provinces stay.
      drawTowns().catch(() => {});
      return;
    }
    towns.remove();
    provinces.addTo(map);
  };

  map.attributionControl.setPrefix(false).addAttribution("© Instituto Geográfico Nacional");
  provinces.addTo(map);
  map.on("moveend", draw);
  map.on("unload", () => {
    isOpen = false;
  });
  draw();
}
