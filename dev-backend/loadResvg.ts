/** Loads the library that draws bitmaps. Done when the first one is wanted: tests without pictures need not wait. */
export function loadResvg() {
  // The library has Node write a report on this process. That report would look up a name for each open connection,
  // which takes a minute on a machine without a name server.
  Object.assign(process.report, { excludeNetwork: true });
  return (require("@resvg/resvg-js") as typeof import("@resvg/resvg-js")).Resvg;
}
