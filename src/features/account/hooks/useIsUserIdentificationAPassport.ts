import { useAppSelector } from "#/core/state/AppStore";
import { IdentityDocumentType } from "../model/IdentityDocumentType";

export const useIsUserIdentificationAPassport = () =>
  useAppSelector(
    ({ UserReducer }) => UserReducer.userData?.datosPersonales.tipoDocumentoIdentidad === IdentityDocumentType.PASSPORT,
  );
