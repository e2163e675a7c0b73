import { MaintenanceService } from "#/core/maintenance/MaintenanceService";
import { AppStore } from "#/core/state/AppStore";
import { I18nConstants } from "#/i18n/I18nConstants";
import { storeLanguage } from "#/i18n/locale";
import { TR } from "#/i18n/TR";
import { BuildConfig } from "#/platform/buildConfig";
import { platformWord } from "#/platform/device";
import { CancellableGenericRequest } from "./CancellableGenericRequest";

/**
 * A call to the online store. It goes out with the store's token where one is held; `TolServiceBase` sees to it that
 * there is one.
 */
export class TOLBaseRequest<Result = unknown> extends CancellableGenericRequest<Result> {
  constructor(method: string, url: string) {
    super(method, url, TR(I18nConstants.TR_HA_OCURRIDO_UN_ERROR_INESPERADO));
    this.setNoConnectionMessage(I18nConstants.TR_NO_HAY_CONEXION_A_INTERNET);
    this.addHeader("Content-Type", "application/json");
  }

  override onBeforeSendRequest() {
    const { TolUserTokenReducer, TolUserDataReducer, MyOnlineShoppingsApModeReducer } = AppStore.getState();
    const { access_token, tolUserId } = TolUserTokenReducer;
    if (access_token) {
      // Products added to a placed order come from that order's zone.
      const orderZone = MyOnlineShoppingsApModeReducer.order?.order?.zoneId;
      this.addHeader("Authorization", `Bearer ${access_token}`);
      this.addHeader("X-TOL-LOCALE", storeLanguage());
      this.addHeader("X-TOL-USERID", tolUserId);
      this.addHeader("X-TOL-ZONE", String(orderZone || TolUserDataReducer.selectedZoneId));
      this.addHeader("X-TOL-CURRENCY", "EUR");
      this.addHeader("X-TOL-APP", "ruvizi-app");
    }
    this.addHeader("user-agent", `${platformWord()}-ruvizi-${BuildConfig.APP_BUNDLE_VERSION_NAME}`);
  }

  protected override innerExecutionPromise() {
    return MaintenanceService.getInstance().utilityForRequest(super.innerExecutionPromise());
  }
}
