import app, { phoneKeys } from "../../app.config";

type Members = Record<string, unknown>;

const nothing = () => {};
const none = async () => null;
const listeners = { addListener: nothing, removeListeners: nothing };
const withConstants = (constants: object, members?: Members) => ({ getConstants: () => constants, ...members });

/** A module that also accepts calls it does not know, and answers them with an object. */
const anything = (members: Members, answer = {}) =>
  new Proxy(members, { get: (known, name: string) => (name in known ? known[name] : () => ({ ...answer })) });

/** The animations' library copies what it is given. With this mark it hands an object of the native side on as it is. */
export const nativeMark = { REANIMATED_MAGIC_KEY: true };

/** What the app keeps on a phone: the texts of each store, by their names. */
export type Stores = Map<string, Map<string, string>>;

function openStore(stores: Stores, id: string) {
  const texts = stores.get(id) ?? new Map<string, string>();
  stores.set(id, texts);
  return {
    checkContentChanged: nothing,
    getString: (key: string) => texts.get(key),
    set: (key: string, text: string) => void texts.set(key, text),
    remove: (key: string) => texts.delete(key),
    getAllKeys: () => [...texts.keys()],
  };
}

const screen = { width: 390, height: 844, scale: 2, fontScale: 1 };
const pixels = { ...screen, width: 780, height: 1688, densityDpi: 320 };

/**
 * The native modules of a phone, as far as these tests need them. If a library needs more, it says which module is
 * missing. `global` is that of the app's script.
 */
export function nativeModules(
  os: "android" | "ios",
  global: Record<string, unknown>,
  stores: Stores,
): Record<string, Members> {
  const hybrids: Record<string, Members> = {
    MMKVFactory: { initializeMMKV: nothing, createMMKV: ({ id }: { id: string }) => openStore(stores, id) },
    MMKVPlatformContext: { getBaseDirectory: () => "/data", getAppGroupDirectory: nothing },
  };
  const animations = anything({
    // Reports the end of an animation soon, for whoever waits for it. Endless ones have none.
    startAnimatingNode: (_id: number, _node: number, { iterations }: Members, end: (result: object) => void) =>
      iterations !== -1 && setTimeout(end, 10, { finished: true }),
    queueAndExecuteBatchedOperations: undefined,
  });
  return {
    NativeReactNativeFeatureFlagsCxx: {},
    NativeMicrotasksCxx: { queueMicrotask },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (work: () => void) => setTimeout(work, 10),
      cancelIdleCallback: clearTimeout,
    },
    PlatformConstants: withConstants({
      reactNativeVersion: { major: 0, minor: 86, patch: 3 },
      ...(os === "android" ? { Version: 35, Release: "15" } : { osVersion: "18.0", interfaceIdiom: "phone" }),
    }),
    SourceCode: withConstants({ scriptURL: "file:///app/main.jsbundle" }),
    DeviceInfo: withConstants({
      Dimensions: { window: screen, screen, windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
    }),
    I18nManager: withConstants({ isRTL: false }),
    AppState: withConstants({ initialAppState: "active" }, { getCurrentAppState: nothing, ...listeners }),
    StatusBarManager: anything(withConstants({ HEIGHT: 24 })),
    AccessibilityInfo: anything({}),
    AccessibilityManager: anything({}),
    KeyboardObserver: listeners,
    ImageLoader: { prefetchImage: none },
    SoundManager: { playTouchSound: nothing },
    SettingsManager: withConstants({ settings: {} }, { setValues: nothing }),
    IntentAndroid: { getInitialURL: none },
    LinkingManager: { getInitialURL: none, ...listeners },
    NativeAnimatedModule: animations,
    NativeAnimatedTurboModule: animations,

    NitroModules: {
      install() {
        global.NitroModulesProxy = {
          createHybridObject: (name: string) => hybrids[name],
          isHybridObject: () => false,
          box: (value: unknown) => ({ unbox: () => value }),
        };
      },
    },
    WorkletsModule: {
      installTurboModule() {
        const members = { getStaticFeatureFlag: () => false, runOnUISync: nothing };
        global.__workletsModuleProxy = anything(members, nativeMark);
      },
      start: nothing,
    },
    ReanimatedModule: {
      installTurboModule() {
        global.__reanimatedModuleProxy = anything({ getStaticFeatureFlag: () => false });
      },
    },
    RNGestureHandlerModule: anything({}),
    RNCSafeAreaContext: withConstants({
      initialWindowMetrics: { insets: { top: 24, right: 0, bottom: 24, left: 0 }, frame: { x: 0, y: 0, ...screen } },
    }),
    RNCWebViewModule: { shouldStartLoadWithLockIdentifier: nothing },
    OneSignal: anything({
      onNotificationClicked: (listener: unknown) => {
        global.tapNotification = listener;
      },
    }),
  };
}

/** The same for Expo's modules, which the script finds in another place. */
export function expoModules(keys: Partial<typeof phoneKeys>): Record<string, Members> {
  const keychain = new Map<string, string>();
  const manifest = { ...app, android: { ...app.android, extra: { ...phoneKeys, ...keys } } };
  return {
    ExponentConstants: { manifest: JSON.stringify(manifest), executionEnvironment: "bare" },
    ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: none },
    ExpoAsset: { downloadAsync: async (address: string) => address },
    ExpoCryptoAES: { EncryptionKey: class {}, SealedData: class {} },
    ExpoCrypto: { getRandomValues: (bytes: Uint8Array) => bytes.fill(7) },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => keychain.get(key),
      setValueWithKeyAsync: async (text: string, key: string) => void keychain.set(key, text),
    },
    ExpoLocalization: { getLocales: () => [{ languageTag: "es-ES" }] },
    ExpoNetwork: { getNetworkStateAsync: async () => ({ type: "WIFI", isConnected: true }), getIpAddressAsync: none },
    ExpoSplashScreen: { preventAutoHideAsync: none, hide: nothing },
    ExpoDevice: { deviceType: 1, isRootedExperimentalAsync: async () => false },
    ExpoApplication: { androidId: "phone", getIosIdForVendorAsync: async () => "phone" },
    ExpoLocalAuthentication: { isEnrolledAsync: async () => false },
    ExpoTrackingTransparency: { getPermissionsAsync: async () => ({ status: "denied" }) },
    ExpoScreenCapture: {},
    ExpoLocation: { hasServicesEnabledAsync: async () => false },
    ExpoImage: { prefetch: async () => true },
    SharedPreferences: { write: nothing },
  };
}
