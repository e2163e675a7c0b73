import { act, render, screen } from "@testing-library/react-native";
import { ActivityIndicator, BackHandler } from "react-native";
import { Provider } from "react-redux";
import { AppLoadingSliceActions } from "#/core/state/AppLoadingReducer";
import { AppStore } from "#/core/state/AppStore";
import { BlockNavigationIfLoading } from "./BlockNavigationIfLoading";

const load = (isLoading: boolean, showLoading?: boolean) =>
  act(() => void AppStore.dispatch(AppLoadingSliceActions.onChangeLoadingState({ isLoading, showLoading })));

it("blocks touches and Android's back button for as long as something is loading", () => {
  const remove = jest.fn();
  const listen = jest.spyOn(BackHandler, "addEventListener").mockReturnValue({ remove });
  render(
    <Provider store={AppStore}>
      <BlockNavigationIfLoading />
    </Provider>,
  );
  expect(screen.toJSON()).toBeNull();

  load(true);
  expect(screen.toJSON()).not.toBeNull();
  expect(screen.UNSAFE_queryByType(ActivityIndicator)).toBeNull();
  expect(listen.mock.lastCall?.[1]({ type: "hardwareBackPress", timeStamp: 0 })).toBe(true);

  load(true, true);
  expect(screen.UNSAFE_queryByType(ActivityIndicator)).not.toBeNull();

  load(false);
  expect(screen.toJSON()).toBeNull();
  expect(remove).toHaveBeenCalledTimes(1);
});
