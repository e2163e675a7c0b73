// The browser and Node run today's JavaScript as it is, also the functions that a journey hands to the page.
module.exports = {
  presets: ["@babel/preset-typescript"],
  plugins: ["@babel/plugin-transform-modules-commonjs"],
};
