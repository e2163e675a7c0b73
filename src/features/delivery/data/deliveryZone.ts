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

let lastTurn = 0;
let turnInForce = 0;

/**
 * Orders the changes to the delivery addresses, and to the choice among them. Take a turn before you ask the store. Its
 * answer counts only if no later turn has been put in force, and the member is still logged in.
 */
function takeTurn() {
  lastTurn += 1;
  const own = lastTurn;
  const session = currentSession();
  return {
    /** Tells whether the answer counts. If so, answers to earlier turns no longer do. */
    putInForce() {
      if (own < turnInForce || hasMemberLeft(session)) return false;
      turnInForce = own;
      return true;
    },
    isInForce: () => own === turnInForce && !hasMemberLeft(session),
  };
}

/** Makes all answers to earlier requests for addresses count no more. */
export const dropEarlierAddresses = () => takeTurn().putInForce();

/** The zone of the postal code that the member typed instead of giving an address. */
async function getTypedZone() {
  const { idZone } = await SelectedPostalCode.loadFromStorage().catch(() => ({ idZone: DEFAULT_ZONE }));
  return idZone || DEFAULT_ZONE;
}

/** Puts what a zone allows into the state; nothing is allowed if that cannot be loaded. */
async function showWhatZoneAllows(shippingZoneId: Id | undefined, turn: ReturnType<typeof takeTurn>) {
  const flags = shippingZoneId
    ? await new TaskTOLCheckIfPromotionalCodeIsEnabled(shippingZoneId).executeAsPromise().catch(() => [])
    : [];
  if (!turn.isInForce()) return;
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
 * postal code. With `skipCheck` the address may also be one without deliveries. What the zone allows is loaded after
 * that: each login into the store waits for this function.
 */
export async function setUserSelectedAddress(
  addresses: TolDeliveryAddress[],
  skipCheck = false,
  turn = takeTurn(),
): Promise<void> {
  const address = addresses.find((one) => (skipCheck || checkAddress(one)) && hasZone(one));
  const area = address?.shippingAreas?.[0];
  const zoneId = address ? String(area?.zone?.id || DEFAULT_ZONE) : await getTypedZone();
  if (!turn.putInForce()) return;
  AppStore.dispatch(onChangeSelectedZone({ address: address ?? null }));
  AppStore.dispatch(onChangeDefaultCPCode({ id: zoneId }));
  void showWhatZoneAllows(area?.shippingZoneId, turn);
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
  const turn = takeTurn();
  const task = new TaskTolGetDeliveryAddress();
  const addresses = await (simple ? task.makeSimplyCall() : task.makeCallWithTokenControl());
  if (!turn.putInForce()) return AppStore.getState().TolUserDataReducer.deliveryAddresses;
  holdDeliveryAddresses(addresses);
  await setUserSelectedAddress(addresses, false, turn);
  return addresses;
}
