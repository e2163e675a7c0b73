import { addNetworkStateListener, getIpAddressAsync, getNetworkStateAsync, type NetworkState } from "expo-network";

/** `type` is "wifi", "cellular", "none", "unknown" or another word of the system for a connection. */
export type ConnectionState = { type: string; isConnected: boolean };

const read = ({ type, isConnected }: NetworkState): ConnectionState => ({
  type: (type ?? "unknown").toLowerCase(),
  isConnected: isConnected ?? false,
});

export const getNetworkState = () => getNetworkStateAsync().then(read);

export function subscribeNetworkState(listener: (state: ConnectionState) => void) {
  const subscription = addNetworkStateListener((state) => listener(read(state)));
  return () => subscription.remove();
}

/** The phone's address in the network it is connected to. */
export const getIpAddress = (): Promise<string> => getIpAddressAsync();
