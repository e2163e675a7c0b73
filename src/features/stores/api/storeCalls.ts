import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { get, needList } from "#/core/requests/call";
import { DAY_MS, memberCall } from "#/core/requests/memberCall";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { ServicesShop } from "../model/ServicesShop";
import type { StoreByIpAnswer, StoresAnswer } from "../model/StoreInfo";

function needStores(answer: StoresAnswer) {
  needList(answer.data.tiendas);
  return answer;
}

export const TaskGetStores = memberCall(() => get(ApiUrls.URL_SHOPS_LIST, undefined, needStores), {
  token: false,
  freshFor: DAY_MS,
});

/** Finds a store by an address in its network. The answer can be without a store, which is no failure. */
export const TaskGetShopByIP = memberCall(
  ({ ip }: { ip: string }) => get<StoreByIpAnswer>(ApiUrls.URL_TURN_SHOP, { ip }),
  { token: false, kept: "never", takesRefusals: true },
);

export const TaskGetServicesShopGetAll = memberCall(
  () => get(ApiUrls.URL_SERVICES_SHOPS_GET_ALL(), undefined, needList<ServicesShop>),
  { token: false, freshFor: DAY_MS },
);

/** Finds a store by an address in its network. Fails with "NO_DATA" if there is none. */
export const TaskGetServicesShopGetById = memberCall(
  ({ ip }: { ip: string }) => get<ServicesShop[]>(ApiUrls.URL_SERVICES_SHOPS_GET_BY_IP(ip)),
  { token: false, kept: "never", failures: { 404: EServiceErrorCodes.NO_DATA } },
);
