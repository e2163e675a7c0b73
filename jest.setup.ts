// A busy machine may take long; whoever waits goes on as soon as it is there.
jest.mock("@testing-library/react-native", () => {
  const library = jest.requireActual("@testing-library/react-native");
  library.configure({ asyncUtilTimeout: 30_000 });
  return library;
});

jest.mock("react-native-nitro-modules", () => ({ NitroModules: {} }));

// The values of a development build, as phones and browsers get them.
jest.mock("expo-constants", () => {
  const actual = jest.requireActual("expo-constants");
  const expoConfig = jest.requireActual("./app.config").default;
  return { __esModule: true, ...actual, default: { ...actual.default, expoConfig } };
});

// A build without Firebase, as in development: the stand-in services answer in its place.
jest.mock("@react-native-firebase/analytics", () => ({}));
jest.mock("@react-native-firebase/remote-config", () => ({}));
jest.mock("@bugsnag/react-native", () => ({}));

// What only a phone has: tests of a screen that needs more than its presence say what it answers.
jest.mock("react-native-onesignal", () => ({}));
jest.mock("react-native-nfc-manager", () => ({ __esModule: true, default: {} }));
jest.mock("expo-speech-recognition", () => ({ ExpoSpeechRecognitionModule: {} }));
jest.mock("expo-application", () => ({ getIosIdForVendorAsync: async () => "phone" }));
jest.mock("react-native-webview", () => ({ WebView: "WebView" }));
jest.mock("react-native-maps", () => ({ __esModule: true, default: "MapView", Marker: "Marker" }));

// React Native's own stand-ins lack the phone's settings.
jest.mock("#/platform/nativeSettings", () => ({ writeAppLocale: () => {} }));

// A phone without notch: a test that needs one gives its own insets through the provider.
jest.mock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default,
);

// Outside a phone every swipeable row complains about callbacks that it does not have.
const logError = console.error;
console.error = (...message) => {
  if (!String(message[0]).includes("callbacks in the gesture are worklets")) logError(...message);
};

// A build does not stop for one odd failure, but tells it.
if (process.env.CI) jest.retryTimes(1, { logErrorsBeforeRetry: true });
