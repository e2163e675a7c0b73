import Constants from "expo-constants";
import type { phoneKeys, sharedKeys } from "../../app.config";
import { developmentMachine } from "./developmentMachine";

type PhoneKeys = typeof phoneKeys;
type BuildKeys = typeof sharedKeys & PhoneKeys & { ENV: string };

const { extra, android } = (Constants.expoConfig ?? {}) as { extra?: BuildKeys; android?: { extra?: PhoneKeys } };

const noPhoneKeys: PhoneKeys = {
  NOMASTICKETS_API_KEY: "",
  ONE_SIGNAL_APP_ID: "",
  PARSE_APP_ID: "",
  PARSE_CLIENT_KEY: "",
  PARSE_SERVER_URL: "",
  BUGSNAG_API_KEY: "",
};

/** Services on "localhost" are those of the machine that the app is developed on, not the phone's. */
const reachable = (value: string) =>
  developmentMachine ? value.replace("://localhost", `://${developmentMachine}`) : value;

/** The values that app.config.ts gave this build. In the browser the phones' own keys are empty. */
export const BuildConfig = Object.fromEntries(
  Object.entries({ ...noPhoneKeys, ...extra, ...android?.extra }).map(([key, value]) => [key, reachable(value)]),
) as Readonly<BuildKeys>;
