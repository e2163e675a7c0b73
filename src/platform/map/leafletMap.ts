import type * as Leaflet from "leaflet";
import { createContext } from "react";

/** The library and its map, once both are there: markers load without the library. */
export const LeafletMap = createContext<{ leaflet: typeof Leaflet; map: Leaflet.Map } | undefined>(undefined);
