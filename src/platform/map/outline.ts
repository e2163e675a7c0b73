/** A closed line of longitudes and latitudes. */
export type Outline = number[][];

type Point = [longitude: number, latitude: number];

const GRID = 24;

export function boundsOf(outline: Outline) {
  const longitudes = outline.map(([longitude]) => longitude);
  const latitudes = outline.map(([, latitude]) => latitude);
  return {
    west: Math.min(...longitudes),
    south: Math.min(...latitudes),
    east: Math.max(...longitudes),
    north: Math.max(...latitudes),
  };
}

/** Counts how often a line to the east crosses the outline: an odd number of times from inside. */
export function isInside([longitude, latitude]: Point, outline: Outline) {
  let inside = false;
  outline.forEach(([x, y], index) => {
    const [nextX, nextY] = outline[(index + 1) % outline.length];
    if (y > latitude !== nextY > latitude && longitude < x + ((latitude - y) / (nextY - y)) * (nextX - x))
      inside = !inside;
  });
  return inside;
}

function distanceToEdge([longitude, latitude]: Point, outline: Outline) {
  const narrowing = Math.cos((latitude * Math.PI) / 180);
  const distances = outline.map(([x, y], index) => {
    const [nextX, nextY] = outline[(index + 1) % outline.length];
    const edge = [(nextX - x) * narrowing, nextY - y];
    const way = [(longitude - x) * narrowing, latitude - y];
    const share = (way[0] * edge[0] + way[1] * edge[1]) / (edge[0] ** 2 + edge[1] ** 2 || 1);
    const nearest = Math.max(0, Math.min(1, share));
    return Math.hypot(way[0] - nearest * edge[0], way[1] - nearest * edge[1]);
  });
  return Math.min(...distances);
}

/** The point with the most room around it: nearer to where people live than the middle of a coast and its lagoon. */
export function roomiestPoint(outline: Outline): Point {
  const { west, south, east, north } = boundsOf(outline);
  let best: Point = [(west + east) / 2, (south + north) / 2];
  let mostRoom = 0;
  for (let column = 1; column < GRID; column++)
    for (let row = 1; row < GRID; row++) {
      const point: Point = [west + ((east - west) * column) / GRID, south + ((north - south) * row) / GRID];
      const room = isInside(point, outline) ? distanceToEdge(point, outline) : 0;
      if (room > mostRoom) {
        best = point;
        mostRoom = room;
      }
    }
  return best;
}
