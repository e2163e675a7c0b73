import type { Id } from "#/core/model/Id";
import { get } from "#/core/requests/call";
import { DAY_MS, memberCall } from "#/core/requests/memberCall";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { CountryListAnswer, StreetTypeEntry, StreetTypeListAnswer } from "../model/GeoEntities";

/** The old member service's places. */
const oldLookUp = <Answer, Fields = void>(url: string) =>
  memberCall((fields: Fields) => get<Answer>(url, Object(fields)), { freshFor: DAY_MS, takesRefusals: true });

type PostalCode = { cp: string };
type OldAnswer<Data> = { success: boolean; data: Data };
export type CityV1 = { descripcion_municipio?: string };
export type ProvinceV1 = { nombre_provincia?: string };

export const TaskGetCities = oldLookUp<OldAnswer<{ municipios: CityV1[] }>, PostalCode>(ApiUrls.URL_GET_CITIES);
export const TaskGetProvinces = oldLookUp<OldAnswer<{ provincias: ProvinceV1[] }>, PostalCode>(
  ApiUrls.URL_GET_PROVINCES,
);
export const TaskGetCountries = oldLookUp<CountryListAnswer>(ApiUrls.URL_GET_COUNTRIES);
export const TaskGetStreetTypes = oldLookUp<StreetTypeListAnswer>(ApiUrls.URL_GET_STREET_TYPES);

export type CountryV2 = { codigo_pais: Id; pais: string };

export const TaskGetAppPaises = memberCall(() => get<{ data: CountryV2[] }>(ApiUrls.URL_APP_PAISES()));

export const TaskGetAppTipoVias = memberCall(() => get<{ data: StreetTypeEntry[] }>(ApiUrls.URL_APP_TIPO_VIAS()));

/** What the call fails with when there is no such postal code. */
export const UNKNOWN_POSTAL_CODE = "NOT_DATA";

export type PlaceV2 = {
  codigoMunicipio?: Id;
  descripcionMunicipio?: string;
  provincia: { codigoProvincia?: Id; descripcion?: string };
};

/** Loads the towns of a postal code, each with its province. */
export const TaskGetAppCallejero = memberCall(
  (fields: { codigo_postal: string }) => get<PlaceV2[]>(ApiUrls.URL_APP_CALLEJERO(), fields),
  { failures: { 404: UNKNOWN_POSTAL_CODE } },
);

type StreetSearch = { desc_via: string; codigo_postal: string; codigo_municipio: string; codigo_provincia: string };
type StreetV2 = { descVia: string; tipoVia: string };

/** Finds the streets of a town whose name holds the text. */
export const TaskGetAppBuscadorDeVias = memberCall(
  (fields: StreetSearch) => get<{ item_list: StreetV2[] }>(ApiUrls.URL_APP_BUSQUEDA_VIAS(), fields),
  { kept: "never" },
);
