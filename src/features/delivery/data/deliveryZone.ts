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
 * Whoever changes the delivery addresses, or the choice among them, takes a turn before the question that leads to it. An
 * answer counts unless a later turn is in force already, and as long as the member is still there.
 */
function takeTurn() {
  lastTurn += 1;
  const own = lastTurn;
  const session = currentSession();
  return {
    /** Tells whether the answer counts; what was asked for earlier then does not any more. */
    putInForce() {
      if (own < turnInForce || hasMemberLeft(session)) return false;
      turnInForce = own;
      return true;
    },
    isInForce: () => own === turnInForce && !hasMemberLeft(session),
  };
}

/** Has addresses that were asked for before now change nothing any more. */
export const dropEarlierAddresses = () => takeTurn().putInForce();

/** The zone of the postal code that was typed in place of an address. */
async function getTypedZone() {
  const { idZone } = await SelectedPostalCode.loadFromStorage().catch(() => ({ idZone: DEFAULT_ZONE }));
  return idZone || DEFAULT_ZONE;
}

/** Puts into the state what a zone allows: nothing when that cannot be had. */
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
 * Puts the first address in force to which the online store delivers, and its zone. Without one the zone of the typed
 * postal code counts. `skipCheck` takes an address also where there are no deliveries now. What the zone allows follows
 * later: each login into the store waits for this.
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
 * Loads the member's addresses and chooses among them anew, unless one was chosen, added or removed meanwhile. With
 * `simple` it goes without a login.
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
