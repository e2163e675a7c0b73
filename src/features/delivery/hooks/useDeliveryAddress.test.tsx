import { act, renderHook } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";
import { Provider } from "react-redux";
import { AppStore } from "#/core/state/AppStore";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import type { TolDeliveryAddress } from "../model/TolDeliveryAddress";
import { useSelectedAddress } from "./useDeliveryAddress";

const wrapper = ({ children }: PropsWithChildren) => <Provider store={AppStore}>{children}</Provider>;

it("keeps an address until another one is selected", () => {
  const { result } = renderHook(useSelectedAddress, { wrapper });
  const [home, homeAgain, work] = [1, 1, 2].map((id) => ({ id }) as TolDeliveryAddress);
  const seen = [home, null, homeAgain, work].map((address) => {
    act(() => {
      AppStore.dispatch(TolUserDataReducerSliceActions.onChangeSelectedZone({ address }));
    });
    return result.current;
  });
  expect(seen.map((address) => [home, homeAgain, work].indexOf(address as TolDeliveryAddress))).toEqual([0, 0, 0, 2]);
});
