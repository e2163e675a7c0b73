/** The places that postal addresses are made of, alike for both generations of the member service. */

export interface ProvinceEntity {
  name: string;
  /** Only the new service numbers its provinces. */
  id?: string;
}

export interface CityEntity {
  name: string;
  /** Only the new service numbers its towns. */
  id?: string;
}

export interface StreetEntity {
  name: string;
  type: string;
}

export interface CountryEntry {
  codigo_pais: string;
  descripcion_pais: string;
}

export interface StreetTypeEntry {
  /** What the member's record holds. */
  tipo_via: string;
  /** What people read. */
  descripcion_social?: string;
}

type ListAnswer<List> = { success: boolean; message: string; data: { success: boolean; message: string } & List };

export type CountryListAnswer = ListAnswer<{ paises: CountryEntry[] }>;
export type StreetTypeListAnswer = ListAnswer<{ tipo_vias: StreetTypeEntry[] }>;
