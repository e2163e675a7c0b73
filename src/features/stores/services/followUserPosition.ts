import { goBack } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { onAppStateChange } from "#/platform/appState";
import { openAppSettings } from "#/platform/links";
import { checkLocationPermission, type Position, requestLocationPermission, watchPosition } from "#/platform/location";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";

/**
 * Asks for permission, as often as the user agrees to be asked. Once it is given, reports each position until the
 * function returned is called.
 */
export function followUserPosition(onFix: (position: Position) => void) {
  let isOver = false;
  let wentToSettings = false;
  let stopWatching = () => {};

  function watch() {
    stopWatching();
    stopWatching = watchPosition(({ coords }) => onFix(coords));
  }

  async function request(wasBlocked = false): Promise<void> {
    const permission = await requestLocationPermission().catch(() => undefined);
    if (isOver) return;
    if (permission === "granted") return watch();
    const isBlocked = permission === "blocked";
    // The system has not asked: an iPhone does so only once, Android twice. The check leads to the settings.
    if (isBlocked && wasBlocked) return check();
    DialogUtils.showCompleteNotificationDialog(
      TR(I18nConstants.TR_NOMBRE_APP),
      TR(I18nConstants.TR_NO_HAY_PERMISO_DE_UBICACION),
      () => {
        goBack();
        request(isBlocked);
      },
      TR(I18nConstants.TR_SOLICITAR_DE_NUEVO),
      undefined,
      true,
      TR(I18nConstants.TR_ACEPTAR),
    );
  }

  async function check() {
    const permission = await checkLocationPermission().catch(() => undefined);
    if (isOver) return;
    if (permission === "granted") return watch();
    if (permission !== "blocked") return request();
    wentToSettings = true;
    DialogUtils.showCompleteDialog(
      TR(I18nConstants.TR_EL_PERMISO_DE_UBICACION_ESTA_NEGADO),
      () => {
        goBack();
        openAppSettings().catch(() => {});
      },
      TR(I18nConstants.TR_IR_A_CONFIGURACION),
    );
  }

  const stopListening = onAppStateChange((state) => {
    if (state !== "active" || !wentToSettings) return;
    wentToSettings = false;
    stopWatching();
    check();
  });
  check();

  return () => {
    isOver = true;
    stopListening();
    stopWatching();
  };
}
