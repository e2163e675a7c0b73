import type { Id } from "#/core/model/Id";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { AppStore } from "#/core/state/AppStore";
import { currentSession, hasMemberLeft } from "#/core/state/session";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { TaskTOLCheckIfPromotionalCodeIsEnabled, TaskTolGetDeliveryAddress } from "../api/addressCalls";
import {
  checkAddress,
  DEFAULT_ZONE,
  EPromotionalCodeId,
  hasZone,
  type TolDeliveryAddress,
} from "../model/TolDeliveryAddress";

const { SelectedPostalCode, lastStoreSelected } = OriginalStorageModel;
const { onSetUserData, onChangeSelectedZone, onChangeDefaultCPCode, onChangeCanAddPromotionalCodeState } =
  TolUserDataReducerSliceActions;

let lastRequest = 0;
let acceptedRequest = 0;

/**
 * Keeps late answers about the delivery addresses, and the choice among them, from undoing later ones. Call this before
 * you ask the store.
 */
function startRequest() {
  lastRequest += 1;
  const own = lastRequest;
  const session = currentSession();
  return {
    /** Whether the answer counts: not after the answer to a later request, nor once the member has logged out. */
    accept() {
      if (own < acceptedRequest || hasMemberLeft(session)) return false;
      acceptedRequest = own;
      return true;
    },
    isLastAccepted: () => own === acceptedRequest && !hasMemberLeft(session),
  };
}

/** From now on, answers to earlier requests for addresses are ignored. */
export const dropEarlierAddresses = () => startRequest().accept();

/** The zone of the postal code that the member typed instead of giving an address. */
async function getTypedZone() {
  const { idZone } = await SelectedPostalCode.loadFromStorage().catch(() => ({ idZone: DEFAULT_ZONE }));
  return idZone || DEFAULT_ZONE;
}

/** Puts what a zone allows into the state; nothing is allowed if that cannot be loaded. */
async function showWhatZoneAllows(shippingZoneId: Id | undefined, request: ReturnType<typeof startRequest>) {
  const flags = shippingZoneId
    ? await new TaskTOLCheckIfPromotionalCodeIsEnabled(shippingZoneId).executeAsPromise().catch(() => [])
    : [];
  if (!request.isLastAccepted()) return;
  const flagOf = (wanted: EPromotionalCodeId) => flags.find(({ id }) => id === wanted)?.value;
  AppStore.dispatch(
    onChangeCanAddPromotionalCodeState({
      status: flagOf(EPromotionalCodeId.PROMOTIONAL_CODE_ENABLED) || "false",
      canBookingShoppingSlot: flagOf(EPromotionalCodeId.BOOKING_ENABLED) === "true",
    }),
  );
}

/**
 * Selects the first address that the online store delivers to, and its zone. Without one it takes the zone of the typed
 * postal code. With `skipCheck` the address may also be one without deliveries. What the zone allows is not waited for,
 * as each login into the store waits for this function.
 */
export async function setUserSelectedAddress(
  addresses: TolDeliveryAddress[],
  skipCheck = false,
  request = startRequest(),
): Promise<void> {
  const address = addresses.find((one) => (skipCheck || checkAddress(one)) && hasZone(one));
  const area = address?.shippingAreas?.[0];
  const zoneId = address ? String(area?.zone?.id || DEFAULT_ZONE) : await getTypedZone();
  if (!request.accept()) return;
  AppStore.dispatch(onChangeSelectedZone({ address: address ?? null }));
  AppStore.dispatch(onChangeDefaultCPCode({ id: zoneId }));
  void showWhatZoneAllows(area?.shippingZoneId, request);
  await lastStoreSelected.saveIntoStorage({ zip: address?.zipCode, zoneId });
}

export function holdDeliveryAddresses(deliveryAddresses: TolDeliveryAddress[]) {
  const userData = { ...AppStore.getState().TolUserDataReducer, deliveryAddresses };
  AppStore.dispatch(onSetUserData({ userData }));
}

/**
 * Loads the member's addresses and selects one, unless an address was chosen, added or removed meanwhile. With `simple`
 * the call goes out without a login.
 */
export async function updateUserDeliveryAddresses(simple = false): Promise<TolDeliveryAddress[]> {
  const request = startRequest();
  const task = new TaskTolGetDeliveryAddress();
  const addresses = await (simple ? task.makeSimplyCall() : task.makeCallWithTokenControl());
  if (!request.accept()) return AppStore.getState().TolUserDataReducer.deliveryAddresses;
  holdDeliveryAddresses(addresses);
  await setUserSelectedAddress(addresses, false, request);
  return addresses;
}
