import { useIsFocused } from "@react-navigation/native";
import { useRef, useState } from "react";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { goBack, navigate } from "#/core/navigation/navigationRef";
import type { RouteHandle, RouteParams } from "#/core/navigation/RootParamList";
import { homeTabsInFront } from "#/core/navigation/startQuestions";
import { unlessMemberLeaves } from "#/core/state/session";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { openAppSettings } from "#/platform/links";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { ScannerUtils } from "../../services/ScannerUtils";

/** A code that stays in the picture counts only once: the next one needs a pause. */
const PAUSE_MS = 2000;

export function useScannerScreenController(navigation: RouteHandle) {
  const [loading, setLoading] = useState(false);
  const lastRead = useRef(Number.NEGATIVE_INFINITY);

  /**
   * Shows how the scan has ended. If the member has gone on to another screen, perhaps the card at the till, it waits
   * until they are back at the home tabs.
   */
  function tell(outcome: RouteParams<"ScannerModal">) {
    const show = () => navigate(EModalConstants.SCANNER_MODAL, outcome);
    if (navigation.isFocused()) show();
    else unlessMemberLeaves(homeTabsInFront()).then(show, () => {});
  }

  async function captureCoupon(text: string) {
    try {
      const code = await ScannerUtils.readQRCode(text);
      AnalyticsEvents.QR.CUPON_CANJEADO_QR.eventTrack();
      tell({ success: true, code });
    } catch (failure) {
      if (failure === EServiceErrorCodes.MEMBER_HAS_LEFT) return;
      const error = typeof failure === "number" ? failure : undefined;
      tell({ success: false, error, onRetry: () => handle(text) });
    }
  }

  async function handle(text: string) {
    AnalyticsEvents.QR.ESCANEA_QR_APP.eventTrack();
    setLoading(true);
    await (text.includes("/qr/?code=") ? captureCoupon(text) : ScannerUtils.readEanCode(text));
    setLoading(false);
  }

  function openSettings() {
    goBack();
    // The scanner asks for the camera when it opens.
    navigation.goBack();
    openAppSettings().catch(() => {});
  }

  return {
    loading,
    /** Nothing is read behind another screen, nor while a code is looked up. */
    isPaused: !useIsFocused() || loading,

    qrRecognized(text = "") {
      const now = performance.now();
      const isRepeated = now - lastRead.current < PAUSE_MS;
      lastRead.current = now;
      // The camera goes on reading for a moment after another screen has opened.
      if (!isRepeated && !loading && navigation.isFocused()) handle(text);
    },

    /** An iPhone asks for the camera only once: after that the settings are the one way to it. */
    onRefused() {
      if (!navigation.isFocused()) return;
      const { TR_SCAN_CAMERA_PERMISSION, TR_IR_A_AJUSTES } = I18nConstants;
      DialogUtils.showDialog(TR(TR_SCAN_CAMERA_PERMISSION), openSettings, TR(TR_IR_A_AJUSTES));
    },
  };
}
