import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { AppStore } from "#/core/state/AppStore";
import { asUserLoadMySelectedCheques } from "./asUserLoadMySelectedCheques";

it("brings the saved vouchers back by their numbers alone", async () => {
  const { ChequesGuardados } = OriginalStorageModel;
  await ChequesGuardados.saveIntoStorage({ cheques: [{ ncorof: "048215", vale: "2990048215" }, { ncorof: "017733" }] });
  await asUserLoadMySelectedCheques();
  const [first, second] = [{ ncorof: "048215" }, { ncorof: "017733" }];
  expect(AppStore.getState().UserReducer.chequesGuardados).toEqual({ "048215": first, "017733": second });
  expect(await ChequesGuardados.loadFromStorage()).toEqual({ cheques: [first, second] });
});
