const backend = process.env.DEV_BACKEND_URL || "http://localhost:8090";
const pages = `${backend}/outside/pages`;

/**
 * Every setting of a build, with its value for development, where the services run on this machine. See .env.example.
 */
export const sharedKeys = {
  APP_BUNDLE_VERSION_NAME: "1.0.0",
  ANDROID_STORE_URL: `${pages}/android-store`,
  IOS_STORE_URL: `${pages}/ios-store`,

  BASE_URL_DEVIVOZ: `${backend}/member-v1`,
  BASE_URL_DEVIVOZ_NEW: `${backend}/member-v2`,
  BASE_URL_API_TIENDA_ONLINE_TOL_V1: `${backend}/store`,
  BASE_URL_API_TIENDA_ONLINE_TOL_V2: `${backend}/store`,
  BASE_URL_API_TIENDA_ONLINE_LABELS: `${backend}/content`,
  BASE_URL_RUVIZI_ES: `${backend}/shops`,
  BASE_URL_PANEL_RUVIZI: `${backend}/panel`,
  BASE_URL_FAVORITOS: `${backend}/favourites`,
  BASE_URL_WAVE_TEC: `${backend}/queue`,
  BASE_URL_NMT: `${backend}/receipts`,
  BASE_URL_TOL_IAM: `${backend}/identity`,
  EMPATHY_URL: `${backend}/outside`,
  TARGET_ONE_BASE_URL: `${backend}/outside`,
  TARGET_ONE_SITE_KEY: "DEVELOPMENTDEVELOPMENTDEVELOPMENTDEVELOPMENTDEVELO",
  REMOTE_CONFIG_URL: `${backend}/remote-config`,
  BROWSER_REPORTS_URL: `${backend}/outside`,
  BROWSER_WIFI_ADDRESS: "10.0.12.34",

  PAYMENT_OK_URL: `${backend}/payment/ok`,
  PAYMENT_KO_URL: `${backend}/payment/ko`,
  DEFAULT_CATEGORY: "99999",

  DEEP_LINKING_HOST: "www.ruvizi.example",
  DEEP_LINKING_HOST2: "qr.ruvizi.example",
  DEEP_LINKING_SCHEME2: "qr.ruvizi.example",
  DEEP_LINKING_HOST3: "club.ruvizi.example",
  DEEP_LINKING_HOST_TOL: "tienda.ruvizi.example",
  DEEP_LINKING_SCHEME_TOL: "https",
  DEEP_LINKING_PATH_TOL_ES_P: "/es/p/",
  DEEP_LINKING_PATH_TOL_VL_P: "/vl/p/",

  REGISTER_URL_ES: `${pages}/registro`,
  REGISTER_URL_VA: `${pages}/va/registre`,
  REGISTER_URL_ES_V2: `${pages}/registro`,
  REGISTER_URL_VA_V2: `${pages}/va/registre`,
  BUY_CONDITIONS_ES: `${pages}/condiciones-de-compra`,
  BUY_CONDITIONS_VA: `${pages}/va/condicions-de-compra`,
  PRIVACY_URL_ES: `${pages}/privacidad`,
  PRIVACY_URL_VA: `${pages}/va/privacitat`,
  ZENDESK_CHAT_URL: `${pages}/chat`,
  ZENDESK_CHAT_URL_VA: `${pages}/va/xat`,
  URL_HELP_SECTION: `${pages}/ayuda`,
  CUSTOMER_SERVICE_WEB_URL: pages,
  FACEBOOK_URL: `${pages}/facebook`,
  TWITTER_URL: `${pages}/twitter`,
  INSTAGRAM_URL: `${pages}/instagram`,
  WEB_MAP_URL: "https://www.google.com",
  IOS_MAP_URL: "http://maps.apple.com",

  TEXT_SERVICE_PHONE: "900 123 456",
  TEXT_SERVICE_EMAIL: "clientes@ruvizi.example",
  TEXT_CHAIN_WEB: "www.ruvizi.example",
  TEXT_CLUB_REGISTRATION_WEB: "club.ruvizi.example",
  TEXT_PAYMENT_AUTHORISATION_WEB: `${pages}/site/es/psd2`,
  TEXT_STORE_WIFI_NAME: "RUVIZI - Clientes",
  TEXT_STORE_WIFI_PASSWORD: "ruvizi-clientes",
  TEXT_CHAIN_LEGAL_NAME: "SUPERMERCADOS RUVIZI, S.A.",
};

/** Settings that only phones need. They are kept out of the browser's script, where anyone could read them. */
export const phoneKeys = {
  NOMASTICKETS_API_KEY: "development",
  ONE_SIGNAL_APP_ID: "",
  PARSE_APP_ID: "",
  PARSE_CLIENT_KEY: "",
  PARSE_SERVER_URL: "",
  BUGSNAG_API_KEY: "",
};

/** "prod" for the app that customers get, "pre" for every other build. */
const ENV = process.env.APP_ENV || "pre";
if (ENV !== "prod" && ENV !== "pre") throw new Error(`APP_ENV is "${ENV}", but only "prod" or "pre" will do.`);

for (const keys of [sharedKeys, phoneKeys]) {
  for (const [key, developmentValue] of Object.entries(keys)) {
    const value = process.env[key] ?? (ENV === "prod" ? undefined : developmentValue);
    if (value === undefined) throw new Error(`The production build lacks the key ${key}. See .env.example.`);
    Object.assign(keys, { [key]: value });
  }
}

const { DEEP_LINKING_HOST, DEEP_LINKING_HOST2, DEEP_LINKING_HOST3, DEEP_LINKING_HOST_TOL } = sharedKeys;

/** The pages of the chain's sites that open as screens of the app. All others open in the browser. */
const linkedPages = [
  ...["p/", "c/", "g/", "l/", "m"].flatMap((page) => [
    { host: DEEP_LINKING_HOST_TOL, pathPrefix: `/es/${page}` },
    { host: DEEP_LINKING_HOST_TOL, pathPrefix: `/vl/${page}` },
  ]),
  { host: DEEP_LINKING_HOST3, pathPrefix: "/app-descuentos-ahorro" },
  { host: DEEP_LINKING_HOST, pathPrefix: "/qr" },
  { host: DEEP_LINKING_HOST2, pathPrefix: "/qr" },
].filter(({ host }) => host);
const linkedHosts = [...new Set(linkedPages.map(({ host }) => host))];

const { ANDROID_GOOGLE_SERVICES_FILE, IOS_GOOGLE_SERVICES_FILE, ANDROID_MAPS_API_KEY, APPLE_TEAM_ID } = process.env;
const buildNumber = process.env.APP_BUILD_NUMBER || "1";
const hasFirebase = Boolean(ANDROID_GOOGLE_SERVICES_FILE && IOS_GOOGLE_SERVICES_FILE);

/**
 * The reasons that an iPhone shows when it asks for a permission, in the phone's language. The app never asks for motion
 * data or photos, but its libraries could: without a reason Apple's store refuses every build.
 */
const reasons = {
  es: {
    NSCameraUsageDescription: "Ruvizi usa la cámara para leer códigos de barras y códigos QR.",
    NSMicrophoneUsageDescription: "Ruvizi usa el micrófono para que busques productos con la voz.",
    NSSpeechRecognitionUsageDescription: "Ruvizi convierte en texto lo que dices para buscar productos.",
    NSLocationWhenInUseUsageDescription: "Ruvizi usa tu ubicación para mostrarte las tiendas más cercanas.",
    NSMotionUsageDescription: "Ruvizi no usa tus datos de movimiento ni de actividad física.",
    NSPhotoLibraryUsageDescription: "Ruvizi no usa tus fotos.",
    // Asked when somebody saves a picture of a web page.
    NSPhotoLibraryAddUsageDescription: "Ruvizi guarda en tus fotos las imágenes que elijas.",
    NSCalendarsUsageDescription: "Ruvizi añade a tu calendario la entrega de tus pedidos.",
    NSCalendarsWriteOnlyAccessUsageDescription: "Ruvizi añade a tu calendario la entrega de tus pedidos.",
    // Asked by the form for a new event on iOS 16, when its place or guests are changed.
    NSContactsUsageDescription: "Ruvizi te sugiere tus contactos al añadir una entrega a tu calendario.",
    NSFaceIDUsageDescription: "Ruvizi usa Face ID para que entres sin escribir la contraseña.",
    NSUserTrackingUsageDescription: "Con tu permiso, Ruvizi te muestra ofertas que te interesan.",
  },
  ca: {
    NSCameraUsageDescription: "Ruvizi usa la càmera per a llegir codis de barres i codis QR.",
    NSMicrophoneUsageDescription: "Ruvizi usa el micròfon perquè busques productes amb la veu.",
    NSSpeechRecognitionUsageDescription: "Ruvizi convertix en text el que dius per a buscar productes.",
    NSLocationWhenInUseUsageDescription: "Ruvizi usa la teua ubicació per a mostrar-te les tendes més pròximes.",
    NSMotionUsageDescription: "Ruvizi no usa les teues dades de moviment ni d'activitat física.",
    NSPhotoLibraryUsageDescription: "Ruvizi no usa les teues fotos.",
    NSPhotoLibraryAddUsageDescription: "Ruvizi guarda en les teues fotos les imatges que tries.",
    NSCalendarsUsageDescription: "Ruvizi afig al teu calendari l'entrega de les teues comandes.",
    NSCalendarsWriteOnlyAccessUsageDescription: "Ruvizi afig al teu calendari l'entrega de les teues comandes.",
    NSContactsUsageDescription: "Ruvizi et suggerix els teus contactes en afegir una entrega al teu calendari.",
    NSFaceIDUsageDescription: "Ruvizi usa Face ID perquè entres sense escriure la contrasenya.",
    NSUserTrackingUsageDescription: "Amb el teu permís, Ruvizi et mostra ofertes que t'interessen.",
  },
};

/** Firebase needs frameworks on iOS. The pods listed cannot become one, as their headers include React Native's. */
const firebaseFrameworks = {
  useFrameworks: "static",
  forceStaticLinking: ["RNFBApp", "RNFBAnalytics", "RNFBRemoteConfig", "react-native-maps"],
};

/** Services that are built into the phones' apps only when their keys are set. */
const servicePlugins = [
  hasFirebase && ["@react-native-firebase/app", { ios: { disableSPM: true } }],
  phoneKeys.ONE_SIGNAL_APP_ID && [
    "onesignal-expo-plugin",
    {
      mode: ENV === "prod" ? "production" : "development",
      // That of the Podfile.
      iPhoneDeploymentTarget: "16.4",
      smallIcons: ["./src/res/app/notification.png"],
      smallIconAccentColor: "#FFF8951D",
      // Its code could also ask for the location in the background, for which Apple's store wants a reason.
      disableLocation: true,
    },
  ],
  phoneKeys.BUGSNAG_API_KEY && ["./plugins/withCrashReporter", { apiKey: phoneKeys.BUGSNAG_API_KEY }],
].filter(Boolean);

export default {
  name: "Ruvizi",
  slug: "ruvizi",
  version: sharedKeys.APP_BUNDLE_VERSION_NAME,
  scheme: "devivoz",
  platforms: ["android", "ios", "web"],
  orientation: "portrait",
  icon: "./src/res/app/icon.png",
  locales: { es: { ios: reasons.es }, ca: { ios: reasons.ca } },
  experiments: { reactCompiler: true },
  extra: { ENV, ...sharedKeys },

  android: {
    package: "com.ruvizi.devivoz",
    // What shows while the app starts anew. It would be dark on phones in dark mode.
    backgroundColor: "#FFFFFF",
    versionCode: Number(buildNumber),
    adaptiveIcon: {
      foregroundImage: "./src/res/app/adaptive-foreground.png",
      monochromeImage: "./src/res/app/adaptive-monochrome.png",
      backgroundColor: "#F8951D",
    },
    // The app's records are encrypted with a key that stays on the phone, so a restored copy could not read them.
    allowBackup: false,
    googleServicesFile: ANDROID_GOOGLE_SERVICES_FILE,
    permissions: ["android.permission.NFC"],
    blockedPermissions: [
      // The approximate position is enough to find the stores nearby. The location library would ask for the exact one.
      "android.permission.ACCESS_FINE_LOCATION",
      // WRITE_EXTERNAL_STORAGE has to stay: without it Android 9 saves no receipt that is a file.
      "android.permission.READ_EXTERNAL_STORAGE",
      "android.permission.READ_MEDIA_IMAGES",
      "android.permission.SYSTEM_ALERT_WINDOW",
    ],
    // One filter for each host, as Android combines all the hosts of a filter with all of its paths.
    intentFilters: linkedHosts.map((host) => ({
      action: "VIEW",
      autoVerify: true,
      category: ["BROWSABLE", "DEFAULT"],
      data: linkedPages.filter((page) => page.host === host).map((page) => ({ scheme: "https", ...page })),
    })),
    // iPhones get this section as well; browsers do not.
    extra: phoneKeys,
  },

  ios: {
    bundleIdentifier: "com.ruvizi.devivoz",
    buildNumber,
    appleTeamId: APPLE_TEAM_ID,
    supportsTablet: true,
    userInterfaceStyle: "light",
    googleServicesFile: IOS_GOOGLE_SERVICES_FILE,
    // Which of their pages open the app is listed in a file on each site.
    associatedDomains: linkedHosts.map((host) => `applinks:${host}`),
    infoPlist: { CFBundleDevelopmentRegion: "es", ITSAppUsesNonExemptEncryption: false, ...reasons.es },
  },

  web: { output: "single", bundler: "metro", favicon: "./src/res/app/favicon.png" },

  plugins: [
    ["expo-splash-screen", { image: "./src/res/app/splash.png", imageWidth: 205, backgroundColor: "#FFFFFF" }],
    ["expo-camera", { recordAudioAndroid: false }],
    ["expo-location", { locationAlwaysPermission: false, locationAlwaysAndWhenInUsePermission: false }],
    ["expo-calendar", { writeOnlyAccess: true, remindersPermission: false }],
    "expo-speech-recognition",
    "expo-local-authentication",
    "expo-tracking-transparency",
    "./plugins/withLaunchLink",
    ["react-native-maps", { androidGoogleMapsApiKey: ANDROID_MAPS_API_KEY || "none" }],
    // Keep this in one entry: of two, one would empty the other's list of pods.
    [
      "expo-build-properties",
      {
        android: { usesCleartextTraffic: ENV !== "prod" },
        // Without scenes, iOS 27 closes an app built with its SDK at the start. Expo 58 always has them.
        ios: { enableSceneSupport: true, ...(hasFirebase && firebaseFrameworks) },
      },
    ],
    ...servicePlugins,
  ],
};
