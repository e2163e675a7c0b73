import { applyLanguage, connectLanguageToState, showLanguageToState } from "./locale";

it("passes a language on to the state even if it was chosen before the state was there", () => {
  const tellState = jest.fn();
  applyLanguage("ca");
  showLanguageToState();
  connectLanguageToState(tellState);
  expect(tellState.mock.calls).toEqual([["ca"]]);
});
