import type { TolDeliveryAddress } from "#/features/delivery/model/TolDeliveryAddress";

type StoreLoginPort = {
  /** Chooses the delivery zone by the store user's addresses. */
  setUserSelectedAddress(deliveryAddresses: TolDeliveryAddress[]): Promise<void>;
  /** Loads the cart; with `reloadAddresses` the delivery addresses too. */
  refreshShoppingCart(reloadAddresses: boolean, isPartOfLogin: boolean): Promise<unknown>;
};

/**
 * The last steps of each login into the online store. The shell fills them in, as `core` can import only the models of
 * features. All other calls to the store wait until these steps are done, so they must make their own calls by
 * `makeSimplyCall`, which does not wait.
 */
export let storeLoginPort: StoreLoginPort;

export function fillStoreLoginPort(port: StoreLoginPort) {
  storeLoginPort = port;
}
