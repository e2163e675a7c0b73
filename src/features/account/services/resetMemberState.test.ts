import type { UnknownAction } from "@reduxjs/toolkit";
import { AppStore } from "#/core/state/AppStore";
import { rootReducer } from "#/core/state/rootReducer";
import { resetMemberState } from "./resetMemberState";

/**
 * Slices that belong to the device or the chain. Of `MasterDataReducer`, only the questions already put to the member
 * are reset.
 */
const KEPT = ["AppLoadingReducer", "MasterDataReducer", "TranslationsReducer", "ConfigurationReducer"];

it("resets every slice of the state that is not named as kept", () => {
  const start = rootReducer(undefined, { type: "start" });
  const ofLastMember = Object.fromEntries(
    Object.entries(start).map(([slice, state]) => [slice, { ...state, leftOver: true }]),
  );
  const dispatch = jest.spyOn(AppStore, "dispatch").mockImplementation((action) => action);
  resetMemberState();
  const left = dispatch.mock.calls.reduce<object>(
    (state, [action]) => rootReducer(state as never, action as UnknownAction),
    ofLastMember,
  );
  const notReset = Object.entries(left).filter(([, state]) => "leftOver" in state);
  expect(notReset.map(([slice]) => slice)).toEqual(KEPT);
});
