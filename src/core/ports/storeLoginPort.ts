import type { TolDeliveryAddress } from "#/features/delivery/model/TolDeliveryAddress";

export type StoreLoginPort = {
  /** Chooses the delivery zone by the store user's addresses. */
  setUserSelectedAddress(deliveryAddresses: TolDeliveryAddress[]): Promise<void>;
  /** Loads the cart; with `reloadAddresses` the delivery addresses too. */
  refreshShoppingCart(reloadAddresses: boolean): Promise<unknown>;
};

/** What follows each login into the online store and belongs to features above the requests. */
export let storeLoginPort: StoreLoginPort;

export function fillStoreLoginPort(port: StoreLoginPort) {
  storeLoginPort = port;
}
