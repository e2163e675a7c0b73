import type { ShopStore } from "../../world/shopData.ts";

/** A store as the old generation writes it, with all values as texts. */
export const toStore = (store: ShopStore) => {
  const flag = (service: string) => (store.services.includes(service) ? "1" : "0");
  return {
    id: store.id,
    codigo: store.id,
    direccion: store.address,
    cpostal: store.postalCode,
    id_poblacion: store.town,
    id_provincia: store.province,
    telefono: store.phone,
    id_ensena: store.brand,
    horario: store.hours.es,
    horario_v: store.hours.ca,
    parking: flag("parking"),
    minusvalidos: flag("minusvalido"),
    compradom: flag("compra_a_domicilio"),
    gasolinera: flag("gasolinera"),
    coordx: String(store.longitude),
    coordy: String(store.latitude),
    ip_tienda: "",
    notificacion: "",
  };
};
