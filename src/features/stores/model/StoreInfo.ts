export enum EEnsena {
  RUVIZI = "1",
  VIVEVO = "2",
  RUVIZI_BASIC = "3",
}

type Flag = "0" | "1";

/** A supermarket, as the old member service writes it. */
export interface StoreInfo {
  id: string;
  codigo: string;
  direccion: string;
  cpostal: string;
  id_poblacion: string;
  id_provincia: string;
  /** The store's brand, one of `EEnsena`. */
  id_ensena: string;
  /** The opening hours, a line for each day. */
  horario: string;
  /** The same in Valencian. */
  horario_v: string;
  telefono?: string | null;
  parking: Flag;
  minusvalidos: Flag;
  /** The store delivers what is bought in it. */
  compradom: Flag;
  gasolinera: Flag;
  /** The longitude. */
  coordx: string;
  /** The latitude. */
  coordy: string;
  ip_tienda: string;
  notificacion: string;
}

interface Answer<Data> {
  success: boolean;
  message: string;
  data: Data & { success: boolean; message: string };
}

export type StoresAnswer = Answer<{ tiendas: StoreInfo[] }>;

/** The store found by an address in its network; empty if there is none. */
export type StoreByIpAnswer = Answer<{ tienda: { id: string }[] }>;
