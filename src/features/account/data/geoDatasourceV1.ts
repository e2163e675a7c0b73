import {
  type CityV1,
  type ProvinceV1,
  TaskGetCities,
  TaskGetCountries,
  TaskGetProvinces,
  TaskGetStreetTypes,
} from "../api/geoCalls";
import type { CityEntity, ProvinceEntity } from "../model/GeoEntities";

const parseProvinceV1ToProvinceEntity = (province: ProvinceV1): ProvinceEntity => ({
  name: province.nombre_provincia ?? "",
});

const parseCityV1ToCityEntity = (city: CityV1): CityEntity => ({ name: city.descripcion_municipio ?? "" });

async function ask<Answer extends { success: boolean }>(request: { executeAsPromise(): Promise<Answer> }) {
  const answer = await request.executeAsPromise();
  if (answer.success === false) throw undefined;
  return answer;
}

/** Places as the old member service knows them. A refusal rejects with undefined. */
export const geoDatasourceV1 = {
  getCountry: () => ask(new TaskGetCountries()),

  async getProvinces(postalCode: string) {
    const { data } = await ask(new TaskGetProvinces({ cp: postalCode }));
    return data.provincias.map(parseProvinceV1ToProvinceEntity);
  },

  async getCity(postalCode: string) {
    const { data } = await ask(new TaskGetCities({ cp: postalCode }));
    return data.municipios.map(parseCityV1ToCityEntity);
  },

  getStreetType: () => ask(new TaskGetStreetTypes()),
};
