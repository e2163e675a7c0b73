import type { Id } from "#/core/model/Id";
import { get, needList, post, remove } from "#/core/requests/call";
import { plainCall } from "#/core/requests/plainCall";
import { storeCall } from "#/core/requests/storeCall";
import { AppStore } from "#/core/state/AppStore";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/addresses";
import { I18nConstants } from "#/i18n/I18nConstants";
import type {
  EPromotionalCodeId,
  NewDeliveryAddress,
  PostalCodeLocation,
  ShippingArea,
  TolDeliveryAddress,
} from "../model/TolDeliveryAddress";

const { URL_TOL_GET_DELIVERY_ADDRES, URL_TOL_POST_SELECT_DELIVERY_ADDRESS } = ApiUrls;

/** Loads the member's delivery addresses, the selected one before the others. */
export const TaskTolGetDeliveryAddress = storeCall(() =>
  get(
    fillAddress(URL_TOL_GET_DELIVERY_ADDRES(), AppStore.getState().TolUserDataReducer.userId),
    undefined,
    needList<TolDeliveryAddress>,
  ),
);

/** Adds an address to the member's list. */
export const TaskTolPostDeliveryAddress = storeCall(({ idUser, data }: { idUser: Id; data: NewDeliveryAddress }) =>
  post<TolDeliveryAddress>(fillAddress(URL_TOL_GET_DELIVERY_ADDRES(), idUser), data),
);

/** Selects the address that the member's orders go to. */
export const TaskTolPostSelectDeliveryAddress = storeCall(
  ({ userId, address }: { userId: Id; address: TolDeliveryAddress }) =>
    post(fillAddress(URL_TOL_POST_SELECT_DELIVERY_ADDRESS(), userId, address.id), {
      shippingZoneId: address.shippingAreas?.[0]?.shippingZoneId,
    }),
);

/** Takes an address out of the member's list. */
export const TaskTolDeleteDeliveryAddress = storeCall(({ idUser, idAddress }: { idUser: Id; idAddress: Id }) =>
  remove(fillAddress(`${URL_TOL_GET_DELIVERY_ADDRES()}/%s`, idUser, idAddress)),
);

/** Loads the delivery zones of a postal code. */
export const TaskTolGetDeliveryAddressByZipCode = storeCall((zipCode: string) =>
  get(
    ApiUrls.URL_TOL_GET_ZONES_BY_ZP(),
    { shippingMethod: "D", zipCode },
    needList<{ shippingAreas?: ShippingArea[] }>,
  ),
);

/** Asks whether the online store delivers to a postal code. Fails with code 400 when there is no such code. */
export const TaskTolPostCheckPostalCode = storeCall((place: { zipCode: string; idCity?: Id }) =>
  post<{ isValid: boolean; message?: string }>(ApiUrls.URL_TOL_POST_CHECK_POST_CODE(), place),
);

export const TaskTolGetLocationByPostalCode = storeCall(({ idCountry, zipCode }: { idCountry: Id; zipCode: string }) =>
  get<PostalCodeLocation>(fillAddress(ApiUrls.URL_TOL_POST_GET_LOCATION_BY_POSTAL_CODE(), idCountry, zipCode)),
);

export const TaskTolGetListOfRegions = storeCall(({ id }: { id: Id }) =>
  get<unknown[]>(fillAddress(ApiUrls.URL_TOL_GET_LIST_OF_REGIONS(), id)),
);

/** Loads the words for a street, such as "Calle". Addresses carry the label itself. */
export const TaskTolGetStreetTypeList = storeCall(() =>
  get(ApiUrls.URL_TOL_GET_LIST_OF_STREET_TYPE(), undefined, needList<{ label: string }>),
);

/** Loads what a delivery zone allows: each entry says "true" or "false". */
export const TaskTOLCheckIfPromotionalCodeIsEnabled = plainCall(
  (shippingZoneId: Id) =>
    get(
      fillAddress(ApiUrls.URL_PROMOTIONAL_CODE_ENABLED(), shippingZoneId),
      undefined,
      needList<{ id: EPromotionalCodeId; value: string }>,
    ),
  I18nConstants.TR_NO_HAY_CONEXION_A_INTERNET,
);
