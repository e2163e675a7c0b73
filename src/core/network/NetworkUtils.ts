import { type ConnectionState, getNetworkState, subscribeNetworkState } from "#/platform/network";

let unsubscribe: (() => void) | undefined;

/** The network's state as the device told it last. */
export const NetworkUtils = {
  /** Unset until the device's first report. */
  _netState: undefined as ConnectionState | undefined,

  initialize() {
    const hold = (state: ConnectionState) => {
      NetworkUtils._netState = state;
    };
    getNetworkState().then(hold, () => {});
    unsubscribe = subscribeNetworkState(hold);
  },

  unsubscribeListener() {
    unsubscribe?.();
    unsubscribe = undefined;
  },

  /** Asks whether the device is connected now. The kind of connection stays as it was last reported. */
  async updateInfo(): Promise<ConnectionState> {
    const state = await getNetworkState();
    const held = NetworkUtils._netState;
    if (held) NetworkUtils._netState = { ...held, isConnected: state.isConnected };
    return state;
  },

  isConnected: (): boolean => NetworkUtils._netState?.isConnected ?? false,
};
