import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { AppStore } from "#/core/state/AppStore";
import { memberCode } from "#/core/state/memberCode";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { TaskTOLCheckIfPromotionalCodeIsEnabled } from "../api/TaskTOLCheckIfPromotionalCodeIsEnabled";
import { checkAddress, hasZone } from "../model/checkAddress";
import { DEFAULT_ZONE } from "../model/defaultZone";
import { EPromotionalCodeId } from "../model/EPromotionalCodeId";
import type { TolDeliveryAddress } from "../model/TolDeliveryAddress";

const { SelectedPostalCode, lastStoreSelected } = OriginalStorageModel;
const { onChangeSelectedZone, onChangeDefaultCPCode, onChangeCanAddPromotionalCodeState } =
  TolUserDataReducerSliceActions;

/** The zone of the postal code that was typed in place of an address. */
async function getTypedZone() {
  const { idZone } = await SelectedPostalCode.loadFromStorage().catch(() => ({ idZone: DEFAULT_ZONE }));
  return idZone || DEFAULT_ZONE;
}

function putInForce(address: TolDeliveryAddress | null, zoneId: string) {
  AppStore.dispatch(onChangeSelectedZone({ address }));
  AppStore.dispatch(onChangeDefaultCPCode({ id: zoneId }));
}

let lastChoice = 0;

/**
 * Puts the first address in force to which the online store delivers, and its zone with what that allows. Without one
 * the zone of the typed postal code counts. `skipCheck` takes an address also where there are no deliveries now.
 */
export async function setUserSelectedAddress(addresses: TolDeliveryAddress[], skipCheck = false): Promise<void> {
  const choice = ++lastChoice;
  const member = memberCode();
  /** A newer choice stands, and so does that of the next member. */
  const isOutdated = () => choice !== lastChoice || member !== memberCode();

  const address = addresses.find((one) => (skipCheck || checkAddress(one)) && hasZone(one));
  const area = address?.shippingAreas?.[0];
  const zoneId = address ? String(area?.zone?.id || DEFAULT_ZONE) : await getTypedZone();
  if (address) putInForce(address, zoneId);

  const flags = area?.shippingZoneId
    ? await new TaskTOLCheckIfPromotionalCodeIsEnabled(area.shippingZoneId).executeAsPromise().catch(() => [])
    : [];
  const flagOf = (wanted: EPromotionalCodeId) => flags.find(({ id }) => id === wanted)?.value;

  if (isOutdated()) return;
  await lastStoreSelected.saveIntoStorage({ zip: address?.zipCode, zoneId });
  if (isOutdated()) return;
  putInForce(address ?? null, zoneId);
  AppStore.dispatch(
    onChangeCanAddPromotionalCodeState({
      status: flagOf(EPromotionalCodeId.PROMOTIONAL_CODE_ENABLED) || "false",
      canBookingShoppingSlot: flagOf(EPromotionalCodeId.BOOKING_ENABLED) === "true",
    }),
  );
}
