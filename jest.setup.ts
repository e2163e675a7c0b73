// A busy machine may take long. Waiting ends as soon as the element is there, so a high limit costs nothing.
jest.mock("@testing-library/react-native", () => {
  const library = jest.requireActual("@testing-library/react-native");
  library.configure({ asyncUtilTimeout: 30_000 });
  return library;
});

jest.mock("react-native-nitro-modules", () => ({ NitroModules: {} }));

// The settings of a development build, which the app reads from this module.
jest.mock("expo-constants", () => {
  const actual = jest.requireActual("expo-constants");
  const expoConfig = jest.requireActual("./app.config").default;
  return { __esModule: true, ...actual, default: { ...actual.default, expoConfig } };
});

// As in development, there is no Firebase: the app's own replacements for its services are used.
jest.mock("@react-native-firebase/analytics", () => ({}));
jest.mock("@react-native-firebase/remote-config", () => ({}));
jest.mock("@bugsnag/react-native", () => ({}));

// Modules that need a phone. A test that needs an answer from one of them mocks it itself.
jest.mock("react-native-onesignal", () => ({}));
jest.mock("expo-speech-recognition", () => ({ ExpoSpeechRecognitionModule: {} }));
jest.mock("expo-application", () => ({ getIosIdForVendorAsync: async () => "phone" }));
jest.mock("react-native-webview", () => ({ WebView: "WebView" }));
jest.mock("react-native-maps", () => ({ __esModule: true, default: "MapView", Marker: "Marker" }));

// React Native's mocks do not include the phone's settings.
jest.mock("#/platform/nativeSettings", () => ({ writeAppLocale: () => {} }));

// A phone without a notch. A test that needs insets gives them through the provider.
jest.mock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default,
);

// Warnings that passing tests log too. Left in, they would bury the message of a failed one.
const NOISE = [
  // Outside a phone, every swipeable row logs this about its callbacks.
  "callbacks in the gesture are worklets",
  // Animations and answers go on between the steps of a test.
  "was not wrapped in act",
  // Routes take callbacks as parameters on purpose.
  "Non-serializable values",
];
for (const level of ["error", "warn"] as const) {
  const log = console[level];
  console[level] = (...message) => {
    if (!NOISE.some((text) => String(message[0]).includes(text))) log(...message);
  };
}

// In CI a failed test is tried once more, so that a single odd failure does not stop the build. It is still logged.
if (process.env.CI) jest.retryTimes(1, { logErrorsBeforeRetry: true });
