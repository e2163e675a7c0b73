import type { TypedStartListening } from "@reduxjs/toolkit";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { replaceRecord } from "#/core/records/replaceRecord";
import { getRuviziV1User } from "#/features/account/model/RuviziV1User";
import type { RootState } from "./rootReducer";
import { UserSliceActions } from "./UserReducer";

const { ChequesGuardados, UserData, UserLogin } = OriginalStorageModel;
const { BORRAR_CHEQUE, GUARDAR_CHEQUE } = AnalyticsEvents.ACCIONES_DE_OFERTAS;

export function listenToUser(startListening: TypedStartListening<RootState>) {
  startListening({
    actionCreator: UserSliceActions.updateUserPassword,
    effect: (_action, { getState }) => replaceRecord(UserLogin, getState().UserReducer.userLogin),
  });

  startListening({
    actionCreator: UserSliceActions.manageAddOrRemoveUserChequeAsSaved,
    effect({ payload }, { getState }) {
      const { chequesGuardados } = getState().UserReducer;
      const event = payload.cheque.ncorof in chequesGuardados ? GUARDAR_CHEQUE : BORRAR_CHEQUE;
      event.eventTrack();
      replaceRecord(ChequesGuardados, { cheques: Object.values(chequesGuardados) });
    },
  });

  startListening({
    actionCreator: UserSliceActions.onRemoveChequesGuardados,
    effect(_action, { getState, getOriginalState }) {
      const haveGone = getState().UserReducer.chequesGuardados !== getOriginalState().UserReducer.chequesGuardados;
      if (haveGone) ChequesGuardados.removeFromStorage().catch(() => {});
    },
  });

  startListening({
    actionCreator: UserSliceActions.onSetUserDataInV1,
    effect({ payload }) {
      const record = getRuviziV1User(payload.data);
      if (record) replaceRecord(UserData, record);
    },
  });
}
