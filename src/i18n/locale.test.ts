import { connectLanguageToState, putInForce, showLanguageToState } from "./locale";

it("tells the state also of a language that was chosen before the state was there", () => {
  const tellState = jest.fn();
  putInForce("ca");
  showLanguageToState();
  connectLanguageToState(tellState);
  expect(tellState.mock.calls).toEqual([["ca"]]);
});
