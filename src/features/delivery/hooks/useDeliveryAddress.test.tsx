import { act, renderHook } from "@testing-library/react-native";
import { AppStore } from "#/core/state/AppStore";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { InStore } from "#/ui/testing/InStore";
import type { TolDeliveryAddress } from "../model/TolDeliveryAddress";
import { useSelectedAddress } from "./useDeliveryAddress";

it("keeps the same address object until another address is selected", () => {
  const { result } = renderHook(useSelectedAddress, { wrapper: InStore });
  const [home, homeAgain, work] = [1, 1, 2].map((id) => ({ id }) as TolDeliveryAddress);
  const seen = [home, null, homeAgain, work].map((address) => {
    act(() => {
      AppStore.dispatch(TolUserDataReducerSliceActions.onChangeSelectedZone({ address }));
    });
    return result.current;
  });
  expect(seen.map((address) => [home, homeAgain, work].indexOf(address as TolDeliveryAddress))).toEqual([0, 0, 0, 2]);
});
