import { goBack } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { OBModalWrapper } from "./OBModalWrapper";
import { OptionSelectionModalTemplate } from "./OptionSelectionModalTemplate";

export type DecisionModalParams = {
  title?: string;
  text?: string;
  acceptText?: string;
  cancelText?: string;
  /** Each replaces closing: the modal stays until the action goes back itself. */
  onPressAccept?: () => void;
  onPressCancel?: () => void;
  cancelable?: boolean;
};

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    DecisionModal: DecisionModalParams;
  }
}

/** A question with two answers. */
export function DecisionModal({ route: { params } }: ScreenProps<"DecisionModal">) {
  return (
    <OBModalWrapper cancelable={params.cancelable}>
      <OptionSelectionModalTemplate
        title={params.title || TR(I18nConstants.TR_NOMBRE_APP)}
        body={params.text}
        textButtonLeft={params.cancelText || TR(I18nConstants.TR_CANCELAR)}
        onPressButtonLeft={params.onPressCancel || goBack}
        textButtonRight={params.acceptText || TR(I18nConstants.TR_ACEPTAR)}
        onPressButtonRight={params.onPressAccept || goBack}
      />
    </OBModalWrapper>
  );
}
