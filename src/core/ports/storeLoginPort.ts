import type { TolDeliveryAddress } from "#/features/delivery/model/TolDeliveryAddress";

type StoreLoginPort = {
  /** Chooses the delivery zone by the store user's addresses. */
  setUserSelectedAddress(deliveryAddresses: TolDeliveryAddress[]): Promise<void>;
  /** Loads the cart; with `reloadAddresses` the delivery addresses too. */
  refreshShoppingCart(reloadAddresses: boolean, isPartOfLogin: boolean): Promise<unknown>;
};

/**
 * What each login into the online store ends with and belongs to features above the requests. All other calls to the
 * store wait for it, so it makes its own by `makeSimplyCall`.
 */
export let storeLoginPort: StoreLoginPort;

export function fillStoreLoginPort(port: StoreLoginPort) {
  storeLoginPort = port;
}
