import { StyleSheet, Text, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { RouteParams } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import { textStyles } from "#/ui/theme/textStyles";
import { OBButton } from "#/ui/widgets/OBButton";
import { TextButton } from "#/ui/widgets/TextButton";
import { EQrCaptureResult } from "../api/couponCallsV2";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    ScannerModal:
      | {
          success: boolean;
          /** Why the coupon was refused. */
          error?: unknown;
          code?: string;
          onCancel?: () => void;
          onRetry?: () => void;
        }
      | undefined;
  }
}

function openCoupons() {
  navigate(EScreenConstants.MY_OFFERS_TAB_STACK, { screen: EScreenConstants.MIS_CUPONES_AHORRO_SCREEN });
  AnalyticsEvents.QR.VER_CUPON_QR.eventTrack();
}

type Outcome = { message?: string; action?: { text: string; run?: () => void } };

function outcomeOf(params: RouteParams<"ScannerModal">): Outcome {
  if (!params) return {};
  const seeCoupon = { text: TR(I18nConstants.TR_VER_DESCUENTO), run: openCoupons };
  if (params.success) return { message: TR(I18nConstants.TR_ANYADIR_QR_CUPON_OK), action: seeCoupon };
  if (params.error === EQrCaptureResult.VALE_YA_CAPTURADO_CON_ANTERIORIDAD) {
    return { message: TR(I18nConstants.TR_ERROR_QR_DESCUENTO_YA_ANYADIDO), action: seeCoupon };
  }
  if (params.error === EQrCaptureResult.VALE_QR_NO_LOCALIZADO) {
    return { message: TR(I18nConstants.TR_ERROR_QR_INVALIDO) };
  }
  return {
    message: TR(I18nConstants.TR_ANYADIR_QR_CUPON_KO),
    action: { text: TR(I18nConstants.TR_REINTENTAR), run: params.onRetry },
  };
}

/** Tells what became of a scanned coupon. */
export class ScannerModal extends OBBaseModal<"ScannerModal"> {
  private readonly outcome = outcomeOf(this.props.route.params);

  override onBackPressed() {
    super.onBackPressed();
    this.props.route.params?.onCancel?.();
  }

  override renderContent() {
    const { message, action } = this.outcome;
    return (
      <View style={styles.content}>
        {this.getCloseViewComponent(styles.close)}
        <Text accessibilityRole="header" style={styles.message}>
          {message}
        </Text>
        {action && (
          <OBButton
            text={action.text}
            onPress={() => {
              super.onBackPressed();
              action.run?.();
            }}
          />
        )}
        <TextButton onPress={() => this.onBackPressed()}>{TR(I18nConstants.TR_CANCELAR)}</TextButton>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  content: { alignItems: "center", gap: 20 },
  close: { marginTop: -6, marginBottom: -12 },
  message: { ...textStyles.toolbarTitle, textAlign: "center", marginBottom: 10 },
});
