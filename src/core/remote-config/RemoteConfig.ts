import { SIDE_SERVICE_MS, within } from "#/core/model/within";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { I18nConstants } from "#/i18n/I18nConstants";
import { isValenciano } from "#/i18n/locale";
import { TR } from "#/i18n/TR";
import { BuildConfig } from "#/platform/buildConfig";
import { DOWNLOAD_TIMEOUT_MS } from "#/platform/createRemoteConfig";
import { platformWord } from "#/platform/device";
import { remoteConfigClient } from "#/platform/remoteConfigClient";
import { ERemoteConfigKeys as Keys } from "./ERemoteConfigKeys";

const { setDefaults, fetchRemoteConfig, activateRemoteConfig, hasRemoteValues } = remoteConfigClient;
const { getRemoteString, getRemoteNumber, getRemoteBoolean } = remoteConfigClient;

const textByPlatform = (android: string, ios: string) => getRemoteString(platformWord() === "ios" ? ios : android);

const textByLanguage = (spanish: string, valencian: string) => getRemoteString(isValenciano() ? valencian : spanish);

const { EnvText, LastApiVersion } = OriginalStorageModel;

/**
 * Values that the chain changes without a new version of the app. Its getters answer at once, with what was fetched.
 */
class RemoteConfiguration {
  /** Values younger than this are not fetched again. */
  readonly FETCH_CACHE_TIME_SEC = 300;

  private patienceMs = SIDE_SERVICE_MS;

  /** In "pre" builds, whether the device has chosen the new member service. Unset until the first refresh. */
  env?: boolean;

  getInstance() {
    return this;
  }

  async configure() {
    const updateText = TR(I18nConstants.TR_ES_NECESARIO_ACTUALIZAR_LA_APP);
    await setDefaults({
      [Keys.TOL_UPDATE_VERSION_TEXT_ES]: updateText,
      [Keys.TOL_UPDATE_VERSION_TEXT_CA]: updateText,
      [Keys.TOL_UPDATE_STORE_URL_ANDROID]: BuildConfig.ANDROID_STORE_URL,
      [Keys.TOL_UPDATE_STORE_URL_IOS]: BuildConfig.IOS_STORE_URL,
    }).catch(() => {});
    // Without an answer the values of the last start stay in force, and the device's own choice has still to be loaded.
    await this.updateValues(1)
      .catch(() => this.loadEnv())
      .catch(() => {});
  }

  /**
   * Fetches new values unless the last ones are younger than `maxAgeSeconds`. If that takes long, the present ones stay
   * in force for now.
   */
  async updateValues(maxAgeSeconds = this.FETCH_CACHE_TIME_SEC) {
    const fetched = fetchRemoteConfig(maxAgeSeconds)
      .catch(() => fetchRemoteConfig())
      .then(() => true);
    const isFetched = await within(this.patienceMs, fetched);
    // Most requests come through here. Once the service has hung, the next ones do not wait for it.
    this.patienceMs = isFetched ? SIDE_SERVICE_MS : 0;
    // Two cases do wait longer: a first start, which has no values yet, and maintenance, which may be over by now.
    const isAnswerNeeded = !hasRemoteValues() || getRemoteBoolean(Keys.MAINTENANCE);
    if (isAnswerNeeded) await within(DOWNLOAD_TIMEOUT_MS - SIDE_SERVICE_MS, fetched);
    const hasNewValues = await activateRemoteConfig();
    // Most requests come through here. They seldom find anything new, and need not read the record again.
    if (hasNewValues || this.env === undefined) await this.loadEnv();
  }

  private async loadEnv() {
    if (BuildConfig.ENV === "pre") this.env = (await EnvText.loadFromStorage()).useV2;
  }

  /** Whether the new generation of the member service is in use. */
  getUseNewAPIVersion() {
    if (BuildConfig.ENV === "prod") return false;
    if (BuildConfig.ENV === "pre" && this.env !== undefined) return this.env;
    return !["", "V1"].includes(getRemoteString(Keys.OB_API_VERSION));
  }

  /**
   * Forgets all that is stored if the member service's generation has changed since the last start. Tells whether it
   * has.
   */
  async isTheFirstUseOfNewApi() {
    // A device that has never reached the service cannot know of a change.
    if (!hasRemoteValues()) return false;
    const { version: lastVersion } = await LastApiVersion.loadFromStorage();
    const version = getRemoteString(Keys.OB_API_VERSION);
    if (version === lastVersion) return false;
    const hasChanged = lastVersion !== "";
    if (hasChanged) {
      await OriginalStorageModel.removeAllItems();
      await this.loadEnv();
    }
    await LastApiVersion.saveIntoStorage({ version });
    return hasChanged;
  }

  getAppMinVersion = () => textByPlatform(Keys.TOL_MIN_VERSION_ANDROID, Keys.TOL_MIN_VERSION_IOS);
  getUpdateText = () => textByLanguage(Keys.TOL_UPDATE_VERSION_TEXT_ES, Keys.TOL_UPDATE_VERSION_TEXT_CA);
  getUpdateURL = () => textByPlatform(Keys.TOL_UPDATE_STORE_URL_ANDROID, Keys.TOL_UPDATE_STORE_URL_IOS);

  getBannerText = () => textByLanguage(Keys.TOL_BANNER_TEXT_ES, Keys.TOL_BANNER_TEXT_CA);
  getIsBannerEnabled = () => getRemoteBoolean(Keys.TOL_BANNER_ENABLED);

  getNewVersionUpload = () => textByPlatform(Keys.APP_NEW_VERSION_ANDROID, Keys.APP_NEW_VERSION_IOS);
  getNewVersionUploadText = () => textByLanguage(Keys.APP_NEW_VERSION_TEXT_ES, Keys.APP_NEW_VERSION_TEXT_CA);
  getNewVersionUploadUrl = () => textByPlatform(Keys.APP_NEW_VERSION_URL_ANDROID, Keys.APP_NEW_VERSION_URL_IOS);

  /** How to log in at the identity provider. */
  getIAMConfigForLoginV2 = () => ({
    clientId: getRemoteString(Keys.IAM_CLIENT_ID),
    clientSecret: getRemoteString(Keys.IAM_CLIENT_SECRET),
    redirectURI: getRemoteString(Keys.IAM_REDIRECT_URI),
    userIAM: getRemoteString(Keys.USUARIO_IAM),
    abortUri: getRemoteString(Keys.IAM_ABORT_URI),
  });

  getDefaultSmartList = () => getRemoteString(Keys.SMART_LIST_NAME);
  getDefaultSmartListLimit = () => getRemoteNumber(Keys.SMART_LIST_SEARCH_PRODUCTS);

  getMaintenanceModeData = () => ({
    maintenance: getRemoteBoolean(Keys.MAINTENANCE),
    maintenanceEs: getRemoteString(Keys.MAINTENANCE_ES),
    maintenanceVa: getRemoteString(Keys.MAINTENANCE_VA),
    maintenanceWhitelist: getRemoteString(Keys.MAINTENANCE_WHITELIST),
  });

  /** True in the first days of a month, while its first purchases are still being counted. */
  isNextVoucherDaysBlocked = () =>
    new Date().getUTCDate() <= getRemoteNumber(Keys.NEXT_GIFT_VOUCHER_DAYS_TO_BLOCK_DATA);

  getLoginToken = () => getRemoteString(Keys.API_LOGIN_RUVIZI_TOKEN);
  getTOLLoginToken = () => getRemoteString(Keys.API_LOGIN_TOL_TOKEN);

  getMaxNumberOfOnlineTicketRequest = () => getRemoteNumber(Keys.MAX_NUMBER_OF_ONLINE_TICKET_REQUEST);
}

export const RemoteConfig = new RemoteConfiguration();

/** Whether the new generation of the member service is in use. */
export const usesNewService = () => RemoteConfig.getUseNewAPIVersion();
