import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { whenNoData } from "#/core/requests/call";
import {
  TaskGetServicesShopGetAll,
  TaskGetServicesShopGetById,
  TaskGetShopByIP,
  TaskGetStores,
} from "../api/storeCalls";
import { newStoreListToOldStoreList, newStoreListToOldStoreListById } from "./storeMappers";

/** The stores as the old member service knows them. */
export const storeDatasourceV1 = {
  getAllStores: () => new TaskGetStores().executeAsPromise(),
  getStoreInfoByID: (ip: string) => new TaskGetShopByIP({ ip }).executeAsPromise(),
};

/** The stores as the chain's directory knows them, in the same form. */
export const storeDatasourceV2 = {
  getAllStores: async () => newStoreListToOldStoreList(await new TaskGetServicesShopGetAll().executeAsPromise()),

  async getStoreInfoByID(ip: string) {
    const shops = await new TaskGetServicesShopGetById({ ip }).executeAsPromise().catch(whenNoData([]));
    return newStoreListToOldStoreListById(shops);
  },
};

const datasources = { storeDatasourceV1, storeDatasourceV2 };

const inUse = (sources: typeof datasources) =>
  usesNewService() ? sources.storeDatasourceV2 : sources.storeDatasourceV1;

/** The chain's supermarkets. */
export const storesRepository = {
  getAllStores: (sources = datasources) => inUse(sources).getAllStores(),
  /** Finds a store by an address in its network. */
  getStoreInfoByID: (ip: string, sources = datasources) => inUse(sources).getStoreInfoByID(ip),
};
