import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { get, needList } from "#/core/requests/call";
import { memberCall } from "#/core/requests/memberCall";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { ServicesShop } from "../model/ServicesShop";
import type { StoreByIpAnswer, StoresAnswer } from "../model/StoreInfo";

const DAY_MS = 86_400_000;

function needStores(answer: StoresAnswer) {
  needList(answer.data.tiendas);
  return answer;
}

export const TaskGetStores = memberCall(() => get(ApiUrls.URL_SHOPS_LIST, undefined, needStores), {
  token: false,
  freshFor: DAY_MS,
});

/** Finds the store whose network has an address. */
export class TaskGetShopByIP extends memberCall(
  ({ ip }: { ip: string }) => get<StoreByIpAnswer>(ApiUrls.URL_TURN_SHOP, { ip }),
  { token: false, kept: "never" },
) {
  /** An answer without a store is an answer too. */
  override isSuccessFail() {
    return false;
  }
}

export const TaskGetServicesShopGetAll = memberCall(
  () => get(ApiUrls.URL_SERVICES_SHOPS_GET_ALL(), undefined, needList<ServicesShop>),
  { token: false, freshFor: DAY_MS },
);

/** Finds the store whose network has an address. Without one it fails with "NO_DATA". */
export const TaskGetServicesShopGetById = memberCall(
  ({ ip }: { ip: string }) => get<ServicesShop[]>(ApiUrls.URL_SERVICES_SHOPS_GET_BY_IP(ip)),
  { token: false, kept: "never", failures: { 404: EServiceErrorCodes.NO_DATA } },
);
