module.exports = {
  presets: [["babel-preset-expo", { worklets: false, reanimated: false, "react-compiler": false }]],
};
