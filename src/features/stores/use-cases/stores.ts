import { storesRepository } from "../data/storesRepository";

export const asUserGetAllStoresInfo = (repositories = { storesRepository }) =>
  repositories.storesRepository.getAllStores();

/** Finds the store in whose network the phone has the address `ip`. */
export const asUserGetStoreByIp = (ip: string, repositories = { storesRepository }) =>
  repositories.storesRepository.getStoreInfoByID(ip);
