module.exports = (api) => {
  const web = api.caller((caller) => caller?.platform === "web");
  // Only phones need the data that the worklets plugin keeps with each function.
  return {
    presets: [["babel-preset-expo", web ? { worklets: false, reanimated: false } : {}]],
    plugins: web
      ? [["react-native-worklets/plugin", { omitNativeOnlyData: true, substituteWebPlatformChecks: true }]]
      : [],
  };
};
