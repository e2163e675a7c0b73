module.exports = (api) => {
  const web = api.caller((caller) => caller?.platform === "web");
  // In the browser, leave out the data that the worklets plugin adds to each function, as only phones need it.
  return {
    presets: [["babel-preset-expo", web ? { worklets: false, reanimated: false } : {}]],
    plugins: web
      ? [["react-native-worklets/plugin", { omitNativeOnlyData: true, substituteWebPlatformChecks: true }]]
      : [],
  };
};
