import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import type { Id } from "#/core/model/Id";
import { SIDE_SERVICE_MS, within } from "#/core/model/within";
import { unlessGone } from "#/core/requests/TolServiceError";
import { AppStore } from "#/core/state/AppStore";
import { unlessMemberLeaves } from "#/core/state/session";
import { refreshShoppingCart } from "#/features/cart/services/storedCart";
import { showErrorModalWhenProductsAutoRemove } from "#/features/cart/use-cases/goneProducts";
import { reloadOffers } from "#/features/offers/use-cases/reloadOffers";
import {
  TaskTolDeleteDeliveryAddress,
  TaskTolGetDeliveryAddress,
  TaskTolGetDeliveryAddressByZipCode,
  TaskTolGetListOfRegions,
  TaskTolGetLocationByPostalCode,
  TaskTolGetStreetTypeList,
  TaskTolPostCheckPostalCode,
  TaskTolPostDeliveryAddress,
  TaskTolPostSelectDeliveryAddress,
} from "../api/addressCalls";
import {
  dropEarlierAddresses,
  holdDeliveryAddresses,
  setUserSelectedAddress,
  updateUserDeliveryAddresses,
} from "../data/deliveryZone";
import {
  checkAddress,
  DEFAULT_ZONE,
  hasZone,
  type NewDeliveryAddress,
  TolAddressErrors,
  type TolDeliveryAddress,
} from "../model/TolDeliveryAddress";
import { asUserCancelMyBooking } from "../use-cases/deliverySlots";

const user = () => AppStore.getState().TolUserDataReducer;

const getUserCountryCode = () => user().personalAddress?.countryCode;

/** Places are looked up in the member's own country. Throws without a value while it is not known. */
function needCountryCode() {
  const countryCode = getUserCountryCode();
  if (!countryCode) throw undefined;
  return countryCode;
}

/** Finds the new address if the store has it already: an earlier try may have added it, and only then failed. */
async function findAdded(data: NewDeliveryAddress) {
  const loading = new TaskTolGetDeliveryAddress().makeCallWithTokenControl().catch(() => []);
  const addresses = await unlessMemberLeaves(within(SIDE_SERVICE_MS, loading));
  const fields = Object.keys(data) as (keyof NewDeliveryAddress)[];
  const isAdded = (address: TolDeliveryAddress) => fields.every((field) => (address[field] ?? "") === data[field]);
  return addresses?.filter(checkAddress).find(isAdded);
}

const { ANYADIR_DIRECCION_DE_ENTREGA, ELIMINAR_DIRECCION_DE_ENTREGA } = AnalyticsEvents.HORARIO_DE_ENTREGA;

/** The member's delivery addresses at the online store. */
const service = {
  DEFAULT_ZONE,
  checkAddress,
  setUserSelectedAddress,
  updateUserDeliveryAddresses,

  isUserDeliveryAddressAdded: () => user().deliveryAddresses.some(hasZone),

  getUserCountryCode,

  getRegionsByCountry: async () => new TaskTolGetListOfRegions().makeCallWithTokenControl({ id: needCountryCode() }),

  getStreetType: () => new TaskTolGetStreetTypeList().makeCallWithTokenControl(),

  /** Whether the online store delivers there. */
  checkPostalCode: (zipCode: string, idCity?: Id) =>
    new TaskTolPostCheckPostalCode().makeCallWithTokenControl({ zipCode, idCity }),

  getLocationFromPostalCode: async (zipCode: string) =>
    new TaskTolGetLocationByPostalCode().makeCallWithTokenControl({ idCountry: needCountryCode(), zipCode }),

  /** An empty list also when the call fails. */
  getZonesFromZp: (zipCode: string) => new TaskTolGetDeliveryAddressByZipCode().makeSimplyCall(zipCode).catch(() => []),

  /**
   * Has everything delivered to an address, and loads what depends on it. A booked slot belongs to the former address,
   * and is given up even if the store then refuses the new one. Rejects with "ERROR_NO_SELECCIONABLE" if there are no
   * deliveries to the address.
   */
  async selectUserDeliveryAddress(address: TolDeliveryAddress) {
    if (!checkAddress(address)) throw "ERROR_NO_SELECCIONABLE";
    void asUserCancelMyBooking();
    await new TaskTolPostSelectDeliveryAddress().makeCallWithTokenControl({ address, userId: user().userId });
    await setUserSelectedAddress([address], true);
    void reloadOffers({ isOtherZone: true });
    const { productsData } = (await refreshShoppingCart().catch(() => undefined)) ?? {};
    if (productsData?.unavailableLines?.length) showErrorModalWhenProductsAutoRemove(productsData.unavailableLines);
  },

  /** Adds an address and selects it. One that cannot be selected stays in the list. */
  async addDeliveryAddress(data: NewDeliveryAddress) {
    const [{ isValid }, added] = await Promise.all([service.checkPostalCode(data.zipCode), findAdded(data)]);
    if (!isValid) throw TolAddressErrors.NO_VALID_ADDRESS;
    const request = { idUser: user().userId, data };
    const address = added ?? (await new TaskTolPostDeliveryAddress().makeCallWithTokenControl(request));
    // Answers still on their way do not have the new address yet.
    dropEarlierAddresses();
    holdDeliveryAddresses([address, ...user().deliveryAddresses.filter(({ id }) => id !== address.id)]);
    await service.selectUserDeliveryAddress(address);
    ANYADIR_DIRECCION_DE_ENTREGA.eventTrack();
    return address;
  },

  async removeDeliveryAddress(idAddress: Id) {
    const request = { idUser: user().userId, idAddress };
    const answer = await new TaskTolDeleteDeliveryAddress().makeCallWithTokenControl(request).catch(unlessGone);
    const left = user().deliveryAddresses.filter(({ id }) => id !== idAddress);
    holdDeliveryAddresses(left);
    await setUserSelectedAddress(left);
    await updateUserDeliveryAddresses().catch(() => {});
    ELIMINAR_DIRECCION_DE_ENTREGA.eventTrack();
    return answer;
  },
};

export const TolAddressUtils = { getInstance: () => service };
