import { AppStore } from "#/core/state/AppStore";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { TaskTolGetDeliveryAddress } from "../api/TaskTolGetDeliveryAddress";
import type { TolDeliveryAddress } from "../model/TolDeliveryAddress";
import { setUserSelectedAddress } from "./setUserSelectedAddress";

export function holdDeliveryAddresses(deliveryAddresses: TolDeliveryAddress[]) {
  const userData = { ...AppStore.getState().TolUserDataReducer, deliveryAddresses };
  AppStore.dispatch(TolUserDataReducerSliceActions.onSetUserData({ userData }));
}

/** Loads the member's addresses and chooses among them anew. With `simple` it goes without a login. */
export async function updateUserDeliveryAddresses(simple = false): Promise<TolDeliveryAddress[]> {
  const task = new TaskTolGetDeliveryAddress();
  const addresses = await (simple ? task.makeSimplyCall() : task.makeCallWithTokenControl());
  holdDeliveryAddresses(addresses);
  await setUserSelectedAddress(addresses);
  return addresses;
}
