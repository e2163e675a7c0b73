import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { md5 } from "js-md5";
import { parseRuviziV1UserToUserEntity } from "#/features/account/model/parseRuviziV1UserToUserEntity";
import { getRuviziV1User, type RuviziV1UserAnswer } from "#/features/account/model/RuviziV1User";
import type { UserEntity } from "#/features/account/model/UserEntity";
import type { ExtraIdentificationType } from "#/features/account/model/UserLogin";
import { isLoginOpen, type UserLogin } from "#/features/account/model/UserLogin";
import type { SavedCheque } from "#/features/vouchers/model/UserChequeEntity";
import { type AppLanguage, getFullDeviceLocale, getLocale } from "#/i18n/locale";
import { NFCStatus } from "./MasterDataReducer";

interface UserState {
  /** Unset for a visitor. */
  userData?: UserEntity;
  userLogin: UserLogin;
  currentUserPostalCode: string;
  /** The vouchers saved for the next purchase, by their numbers. */
  chequesGuardados: Record<string, SavedCheque>;
  appLanguage: AppLanguage;
}

export const UserReducerInitialState: UserState = {
  userData: undefined,
  userLogin: {},
  currentUserPostalCode: "",
  chequesGuardados: {},
  appLanguage: getLocale(),
};

const slice = createSlice({
  name: "UserReducer",
  initialState: UserReducerInitialState,
  reducers: {
    updateUserLogin(state, { payload }: PayloadAction<{ userLogin: UserLogin }>) {
      state.userLogin = payload.userLogin;
    },
    updateUserData(state, { payload }: PayloadAction<{ values?: UserEntity }>) {
      state.userData = payload.values;
    },
    updateUserDataPartial(state, { payload }: PayloadAction<{ values: Partial<UserEntity> }>) {
      if (state.userData) Object.assign(state.userData, payload.values);
    },
    updateUserToken(state, { payload }: PayloadAction<{ token: string; newDate: Date | string }>) {
      state.userLogin.token = payload.token;
      state.userLogin.loginDate = payload.newDate;
    },
    updateUserAsLogged(state, { payload }: PayloadAction<{ loggedIn: boolean }>) {
      state.userLogin.userLogged = payload.loggedIn;
    },
    updateExtraIdentification(state, { payload }: PayloadAction<{ newEI: ExtraIdentificationType | "" }>) {
      state.userLogin.extraIdentification = payload.newEI;
    },
    /** Takes the password as typed and keeps its digest. */
    updateUserPassword(state, { payload }: PayloadAction<{ newPass: string }>) {
      state.userLogin.password = md5(payload.newPass);
    },
    updateUserLanguage(state, { payload }: PayloadAction<{ lang: AppLanguage }>) {
      state.appLanguage = payload.lang;
    },
    updateUserChequesGuardados(state, { payload }: PayloadAction<{ chequesGuardados: SavedCheque[] }>) {
      state.chequesGuardados = Object.fromEntries(payload.chequesGuardados.map((cheque) => [cheque.ncorof, cheque]));
    },
    manageAddOrRemoveUserChequeAsSaved({ chequesGuardados }, { payload }: PayloadAction<{ cheque: SavedCheque }>) {
      const { cheque } = payload;
      if (chequesGuardados[cheque.ncorof]) delete chequesGuardados[cheque.ncorof];
      else chequesGuardados[cheque.ncorof] = cheque;
    },
    /** Saved vouchers are handed over by NFC, so they go when it is switched off. */
    onRemoveChequesGuardados(state, { payload }: PayloadAction<{ status: NFCStatus }>) {
      if (payload.status === NFCStatus.OFF && isLoginOpen(state.userLogin)) state.chequesGuardados = {};
    },
    onSetUserDataInV1(state, { payload }: PayloadAction<{ data: RuviziV1UserAnswer }>) {
      const record = getRuviziV1User(payload.data);
      if (record) state.userData = parseRuviziV1UserToUserEntity(record);
    },
    resetReducer: {
      prepare: () => ({ payload: { now: new Date(), deviceLanguage: getFullDeviceLocale() } }),
      reducer: (state, { payload }: PayloadAction<{ now: Date; deviceLanguage: AppLanguage }>) => ({
        ...UserReducerInitialState,
        appLanguage: payload.deviceLanguage,
        userLogin: { ...state.userLogin, token: "", password: "", userLogged: false, loginDate: payload.now },
      }),
    },
  },
});

export const UserSliceActions = slice.actions;
export const UserReducer = slice.reducer;
