const { transformSync } = require("esbuild");

/** Turns TypeScript and modules into what Jest runs; the functions that a journey hands to the page stay as written. */
module.exports = {
  process: (source, file) =>
    transformSync(source, {
      loader: file.endsWith(".ts") ? "ts" : "js",
      format: "cjs",
      target: "node20",
      sourcefile: file,
      sourcemap: "inline",
    }),
};
