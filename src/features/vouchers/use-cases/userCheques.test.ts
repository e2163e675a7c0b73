import { waitFor } from "@testing-library/react-native";
import { dayjs } from "#/core/model/dayjs";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { UserSliceActions } from "#/core/state/UserReducer";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { userChequesRepository } from "../data/userChequesRepository";
import { ChequesSliceActions } from "../model/ChequesReducer";
import type { UserChequeEntity } from "../model/UserChequeEntity";
import {
  asUserLoadMySelectedCheques,
  asUserUpdateMyCheques,
  asUserUpdateMyNextCheque,
  loadVouchers,
} from "./userCheques";

const { ChequesGuardados } = OriginalStorageModel;
const state = () => AppStore.getState().ChequesReducer;
const saved = () => Object.keys(AppStore.getState().UserReducer.chequesGuardados);
const press = (ncorof: string) =>
  AppStore.dispatch(UserSliceActions.manageAddOrRemoveUserChequeAsSaved({ cheque: { ncorof } }));

const written = ({ dateFrom, expirationDate, redemptionDate, ...cheque }: UserChequeEntity) => ({
  ...cheque,
  days: [dateFrom, expirationDate, redemptionDate].map((day) => day?.format("YYYY-MM-DD")),
});

describe.each([
  ["old", "GET /V1_account/getCheques", "GET /V1_Account/getSocio"],
  ["new", "GET /rest/app/cheque-regalo", "GET /rest/app/socio"],
])("vouchers of the %s member service", (generation, HISTORY, MEMBER) => {
  const backend = useDevBackend();
  const isNew = generation === "new";
  const vouchers = () => backend.world.vouchers[backend.world.members[0].id].vouchers;

  beforeEach(async () => {
    AppStore.dispatch(ChequesSliceActions.onResetReducer());
    AppStore.dispatch(ChequesSliceActions.onSetProcessingCheques({}));
    AppStore.dispatch(UserSliceActions.updateUserChequesGuardados({ chequesGuardados: [] }));
    await startSession(backend, { onNewService: isNew });
  });

  it("are read with their amounts and days", async () => {
    const [newest] = vouchers();
    const [, , spent] = vouchers();
    const { cheques, totalSaved } = await asUserUpdateMyCheques();
    expect(cheques.map(written)[0]).toEqual({
      ncorof: newest.shortCode,
      vale: newest.code,
      isRedeemed: false,
      totalAmount: 18.4,
      monthlyDiscountAmount: 11.2,
      chequeDiscountAmount: 7.2,
      amountPaid: undefined,
      days: [newest.month, newest.expiresOn, undefined],
    });
    expect(written(cheques[2])).toMatchObject({
      isRedeemed: true,
      days: [spent.month, spent.expiresOn, spent.redeemedOn],
    });
    expect(totalSaved).toBeCloseTo(230.9);
    expect(state()).toMatchObject({ chequesList: cheques, totalAhorrado: totalSaved, totalCheques: 14 });

    await asUserUpdateMyNextCheque();
    const month = isNew ? newest.expiresOn : newest.month;
    const end = isNew ? newest.expiresOn : dayjs(newest.expiresOn).date(1).format("YYYY-MM-DD");
    expect(written(state().lastCheque as UserChequeEntity)).toMatchObject({
      ncorof: newest.shortCode,
      isRedeemed: false,
      totalAmount: 18.4,
      isProcessing: false,
      days: [month, end, undefined],
    });
  });

  it("are an empty list when the service has none", async () => {
    backend.failNext(HISTORY, isNew ? { status: 404 } : { status: 200, body: { success: 0 } });
    expect(await asUserUpdateMyCheques()).toEqual({ cheques: [], procesando: false, totalSaved: 0 });
    vouchers().length = 0;
    await asUserUpdateMyNextCheque();
    expect(state().lastCheque).toMatchObject({ ncorof: "", isRedeemed: false });
  });

  it("show this month's code even while the service is down", async () => {
    const failures = { status: 500, times: 2 };
    backend.failNext(MEMBER, failures);
    await expect(asUserUpdateMyNextCheque()).rejects.toBeDefined();
    expect(state().lastCheque).toBeNull();

    const cheque = { getActualCheque: () => Promise.reject("gone"), getCheques: () => Promise.reject() };
    const gone = { userChequeDatasource: cheque, userChequeDatasourceV1: cheque };
    await expect(userChequesRepository.getLastCheque(gone)).rejects.toBe("gone");
    backend.reset();
    const fresh = await userChequesRepository.getLastCheque();
    const kept = await userChequesRepository.getLastCheque(gone);
    expect(written(kept)).toEqual(written(fresh));
  });

  it("are the same in the history and at the home while the app stays open", async () => {
    const [newest] = vouchers();
    await asUserUpdateMyCheques();
    await asUserUpdateMyNextCheque();
    // For two seconds, the app reuses what it has just loaded about the member.
    const clock = jest.spyOn(Date, "now").mockReturnValue(Date.now() + 3000);
    newest.redeemedOn = newest.month;
    await asUserUpdateMyNextCheque();
    await waitFor(() => expect(state().chequesList[0].isRedeemed).toBe(true));

    clock.mockReturnValue(Date.now() + 3000);
    vouchers().unshift({ ...newest, shortCode: "77012", redeemedOn: undefined });
    await loadVouchers();
    expect(state().lastCheque).toMatchObject({ ncorof: "77012", isRedeemed: false });
    clock.mockRestore();
  });

  it("are dropped when their member logs out while this month's is being loaded", async () => {
    await asUserUpdateMyNextCheque();
    const gone = { getActualCheque: () => Promise.reject("gone"), getCheques: () => Promise.reject() };
    const loading = userChequesRepository.getLastCheque({ userChequeDatasource: gone, userChequeDatasourceV1: gone });
    AppStore.dispatch(UserSliceActions.updateUserLogin({ userLogin: {} }));
    await expect(loading).rejects.toBe(EServiceErrorCodes.MEMBER_HAS_LEFT);
  });

  it("stay saved for the next purchase until they have been used", async () => {
    const [open, , spent] = vouchers();
    await userChequesRepository.setSelectedCheques([spent.shortCode, open.shortCode, "000000"]);
    backend.failNext(HISTORY, { status: 500 });
    await expect(asUserUpdateMyCheques()).rejects.toBeDefined();
    expect(saved()).toHaveLength(3);
    await asUserUpdateMyCheques();
    expect(saved()).toEqual([open.shortCode]);
    expect(await userChequesRepository.getSelectedCheques()).toEqual([open.shortCode]);
  });
});

it("restores the saved vouchers, and loses none that is saved meanwhile", async () => {
  await ChequesGuardados.replaceInStorage({ cheques: [{ ncorof: "48215", vale: "2990048215" }, { ncorof: "17733" }] });
  AppStore.dispatch(UserSliceActions.updateUserChequesGuardados({ chequesGuardados: [] }));
  const loading = asUserLoadMySelectedCheques();
  press("20001");
  await loading;
  press("17733");
  await userChequesRepository.addSelectedCheque("30002");
  expect(saved()).toEqual(["20001", "30002", "48215"]);
  expect(await userChequesRepository.getSelectedCheques()).toEqual(["48215", "20001", "30002"]);
  await userChequesRepository.removeSelectedCheques();
  expect(saved()).toEqual([]);
});
