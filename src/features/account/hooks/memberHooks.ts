import { AppStore, type RootState, useAppSelector } from "#/core/state/AppStore";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { IdentityDocumentType } from "../model/UserEntity";

const ecoTicketState = ({ UserReducer }: RootState) => UserReducer.userData?.configuracion.isEcoTicketActive ?? false;

/** Whether the member gets receipts in the app only. */
export const useIsEcoTicketActive = () => useAppSelector(ecoTicketState);
export const isEcoTicketActive = () => ecoTicketState(AppStore.getState());

/** False while the member's sign-up is being processed: until then nothing can be changed. */
export const useIsMemberActive = () =>
  useAppSelector(({ UserReducer }) => UserReducer.userData?.configuracion.activo === true);

export const useIsUserIdentificationAPassport = () =>
  useAppSelector(
    ({ UserReducer }) => UserReducer.userData?.datosPersonales.tipoDocumentoIdentidad === IdentityDocumentType.PASSPORT,
  );

/** The member's number, or that it is still on its way. */
export const useUserCodigoSocio = () =>
  useAppSelector(({ UserReducer }) => UserReducer.userData?.codigoSocio || TR(I18nConstants.TR_EN_PROCESO));

/** The sensor that opens the member's login; empty for none. */
export const useUserExtraIdentification = () =>
  useAppSelector(({ UserReducer }) => UserReducer.userLogin.extraIdentification);

/** The kind of the device's sensor; empty without one. */
export const useDeviceBiometryType = () =>
  useAppSelector(({ MasterDataReducer }) => MasterDataReducer.deviceBiometryType);
