import type { UnknownAction } from "@reduxjs/toolkit";
import { AppStore } from "#/core/state/AppStore";
import { rootReducer } from "#/core/state/rootReducer";
import { resetMemberState } from "./resetMemberState";

/** What belongs to the device and the chain. Of `MasterDataReducer` only what the member was asked goes. */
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
