import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { geoDatasource } from "../data/geoDatasource";
import { geoDatasourceV1 } from "../data/geoDatasourceV1";

const inUse = () => (usesNewService() ? geoDatasource : geoDatasourceV1);

const isWhole = (postalCode: string) => postalCode.length === 5;

/** What the forms for a member's address offer to choose from. */
const service = {
  getCountry: () => inUse().getCountry(),
  getProvinces: async (postalCode: string) => (isWhole(postalCode) ? inUse().getProvinces(postalCode) : []),
  getCity: async (postalCode: string) => (isWhole(postalCode) ? inUse().getCity(postalCode) : []),
  getStreetType: () => inUse().getStreetType(),
  /** Only the new member service knows streets. */
  getStreet: geoDatasource.getStreet,
};

export const FormsCountryInfoService = { getInstance: () => service };
