import * as network from "#/platform/network";
import { NetworkUtils } from "./NetworkUtils";

jest.mock("#/platform/network");

const { getNetworkState, subscribeNetworkState } = jest.mocked(network);

it("holds the network state that the device reported last", async () => {
  const unsubscribe = jest.fn();
  getNetworkState.mockResolvedValue({ type: "wifi", isConnected: true });
  subscribeNetworkState.mockReturnValue(unsubscribe);
  expect(NetworkUtils.isConnected()).toBe(false);

  NetworkUtils.initialize();
  await Promise.resolve();
  expect(NetworkUtils._netState).toEqual({ type: "wifi", isConnected: true });

  getNetworkState.mockResolvedValue({ type: "none", isConnected: false });
  expect(await NetworkUtils.updateInfo()).toEqual({ type: "none", isConnected: false });
  expect(NetworkUtils._netState).toEqual({ type: "wifi", isConnected: false });

  subscribeNetworkState.mock.calls[0][0]({ type: "cellular", isConnected: true });
  expect(NetworkUtils._netState).toEqual({ type: "cellular", isConnected: true });
  NetworkUtils.unsubscribeListener();
  expect(unsubscribe).toHaveBeenCalledTimes(1);
});
