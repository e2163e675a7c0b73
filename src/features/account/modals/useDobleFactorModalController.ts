import { useEffect, useEffectEvent, useState } from "react";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { addListener } from "#/core/navigation/eventBus";
import { navigateReplace } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { whileLoading } from "#/core/state/whileLoading";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { enterAsMember, loadMemberChoices } from "../services/enterAsMember";
import { LoginUtilsV1 } from "../services/LoginUtilsV1";

const EMPTY_CODE = ["", "", "", "", "", ""];

const isDigit = (text: string) => /^\d$/.test(text);

export function useDobleFactorModalController({ route: { params } }: Pick<ScreenProps<"DobleFactorModal">, "route">) {
  const [text, setText] = useState(EMPTY_CODE);
  const [isLoading, setIsLoading] = useState(false);

  async function logIn(code?: number) {
    try {
      await LoginUtilsV1.loginUser(params.userIdentification.toUpperCase(), params.pass, code, true);
      await loadMemberChoices();
      AnalyticsEvents.LOGIN.LOGIN_OK.eventTrack();
      enterAsMember();
    } catch (failure) {
      const { type } = Object(failure);
      if (type === EServiceErrorCodes.LOGIN_NEED_DOBLE_FACTOR_CODE) {
        DialogUtils.showErrorDialog(TR(I18nConstants.TR_SE_HA_ENVIADO_UN_NUEVO_CODIGO));
      } else if (type === EServiceErrorCodes.LOGIN_INCORRECT_DOBLE_FACTOR_CODE) {
        navigateReplace(EModalConstants.DOBLE_FACTOR_ERROR_MODAL, params);
      } else {
        DialogUtils.showGeneralConnectionErrorModal(failure);
      }
      if (code !== undefined) setText(EMPTY_CODE);
    }
  }

  /** Without a code the service sends a new one and says so by its refusal. */
  async function send(code?: number) {
    setIsLoading(true);
    await whileLoading(() => logIn(code), false);
    setIsLoading(false);
  }

  /**
   * The member has opened the link in the service's e-mail. Any app can open such a link, so its code is checked first.
   */
  const onAuthCode = useEffectEvent(({ user, code }: { user?: string; code?: string }) => {
    const isOurs = user?.toUpperCase() === params.userIdentification.toUpperCase();
    if (!isOurs || !code || !/^\d{1,6}$/.test(code)) return;
    setText(EMPTY_CODE.map((_, index) => code.charAt(index)));
    send(Number(code));
  });
  useEffect(() => addListener<{ user?: string; code?: string }>("authCode", (event) => onAuthCode(event)), []);

  return {
    text,
    isLoading,
    isValid: text.every(isDigit),

    onChangeDigit(digit: string, index: number) {
      if (digit === "" || isDigit(digit)) {
        setText((cells) => cells.map((cell, place) => (place === index ? digit : cell)));
      }
    },

    /** Characters that are no digits leave their boxes as they were. */
    onPasteDigit(pasted: string) {
      if (pasted.length !== EMPTY_CODE.length) return;
      setText((cells) => cells.map((cell, index) => (isDigit(pasted[index]) ? pasted[index] : cell)));
    },

    onSendCode: () => send(Number(text.join(""))),
    onSendNewCode: () => send(),
  };
}
