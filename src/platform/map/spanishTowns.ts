import atlas from "es-atlas/es/municipalities.json";
import type { Feature, MultiPolygon, Polygon } from "geojson";
import { feature } from "topojson-client";
import type { GeometryCollection, Topology } from "topojson-specification";
import type { Place, Position } from "../location";
import { boundsOf, isInside, type Outline, roomiestPoint } from "./outline";

type Shape = Feature<Polygon | MultiPolygon, { name: string }>;
type Bounds = ReturnType<typeof boundsOf>;
type Town = { name: string; names: string[]; province: string; shape: Shape; outlines: Outline[]; bounds: Bounds };

const MOST_RESULTS = 5;

const topology = atlas as unknown as Topology<
  Record<"municipalities" | "provinces", GeometryCollection<{ name: string }>>
>;

const plain = (text: string) =>
  text
    .normalize("NFD")
    .replace(/\p{Diacritic}/gu, "")
    .toLowerCase()
    .trim();

/** "Alacant/Alicante" is known by either name. */
const namesOf = (name: string) => name.split("/").map(plain);

/** "Eliana" begins a word of "l'Eliana". */
const hasWord = (name: string, start: string) => ` ${name.replaceAll("'", " ")}`.includes(` ${start}`);

const outlinesOf = ({ geometry }: Shape): Outline[] =>
  geometry.type === "Polygon" ? [geometry.coordinates[0]] : geometry.coordinates.map(([outline]) => outline);

function readTowns(): Town[] {
  const provinces = new Map(
    feature(topology, topology.objects.provinces).features.map(({ id, properties }) => [id, properties.name]),
  );
  const shapes = feature(topology, topology.objects.municipalities).features as Shape[];
  return shapes.flatMap((shape) => {
    // Commons of several towns stand in the list too, without a province's number.
    const province = provinces.get(String(shape.id).slice(0, 2));
    if (!province) return [];
    const { name } = shape.properties;
    const outlines = outlinesOf(shape);
    return [{ name, names: namesOf(name), province, shape, outlines, bounds: boundsOf(outlines.flat()) }];
  });
}

const towns = readTowns();

const placeOf = ({ name, province }: Town, [lng, lat]: [number, number]): Place => ({
  position: { lat, lng },
  locality: name,
  subAdministrativeArea: province,
  country: "España",
});

const mainOutline = ({ outlines }: Town) => outlines.reduce((main, next) => (next.length > main.length ? next : main));

/** The towns that an address such as "Calle Mayor 3, Alicante" can mean, whole names first. */
export function townsNamed(address: string): Place[] {
  const parts = address.split(",").map(plain).filter(Boolean);
  const exact = towns.filter(({ names }) => names.some((name) => parts.includes(name)));
  const begun = towns.filter(({ names }) => names.some((name) => parts.some((part) => hasWord(name, part))));
  return [...new Set([...exact, ...begun])]
    .slice(0, MOST_RESULTS)
    .map((town) => placeOf(town, roomiestPoint(mainOutline(town))));
}

/** The town around a position; nothing at sea and abroad. */
export const townsAt = ({ latitude, longitude }: Position): Place[] =>
  towns
    .filter(({ outlines }) => outlines.some((outline) => isInside([longitude, latitude], outline)))
    .map((town) => placeOf(town, [longitude, latitude]));

/** The towns to draw in a part of the map. */
export const townsWithin = (view: Bounds) =>
  towns.filter(
    ({ bounds }) =>
      bounds.west < view.east && bounds.east > view.west && bounds.south < view.north && bounds.north > view.south,
  );
