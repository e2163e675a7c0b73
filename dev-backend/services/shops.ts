import { Hono } from "hono";
import type { BackendContext } from "../context.ts";
import { type ShopStore, shopStores } from "../world/shopData.ts";

/** An IP address that belongs to no store, to try the app outside the stores. */
export const OUTSIDE_ADDRESS = "192.0.2.1";

/** Any other address counts as that of this store, which offers turns at all its counters. */
export const storeAt = (address: string | undefined) =>
  address === OUTSIDE_ADDRESS ? undefined : shopStores.find(({ counters }) => counters.length > 0);

const DAYS = ["lunes", "martes", "miercoles", "jueves", "viernes", "sabado", "domingo"];

/** The store directory of the new generation. */
export function shopsService(_ctx: BackendContext) {
  const app = new Hono();
  app.get("/services/shops/getAll/:lang{es|ca}", (c) => c.json(shopStores.map(toShop)));
  app.get("/services/shops/getShopByIp/:lang{es|ca}/:ip", (c) => {
    const store = storeAt(c.req.param("ip"));
    return store ? c.json([toShop(store)]) : c.json({ message: "No store has this address" }, 404);
  });
  return app;
}

/** Public holidays are stored as day and month. The service gives their next date. */
function nextDate(dayAndMonth: string) {
  const [day, month] = dayAndMonth.split("/").map(Number);
  const now = new Date();
  const isPast = new Date(now.getFullYear(), month - 1, day + 1) < now;
  return `${dayAndMonth}/${now.getFullYear() + (isPast ? 1 : 0)}`;
}

const toShop = (store: ShopStore) => ({
  field_codigo_centro: store.id,
  field_localizacion: store.address,
  field_codigo_postal: store.postalCode,
  field_id_poblacion_centro: store.town,
  field_id_provincia_centro: store.province,
  field_id_ensena_centro: store.brand,
  field_telefono: store.phone,
  field_ip_tienda: "",
  field_notificacion_centro: "",
  field_servicios_centro: store.services,
  field_coordenadas: { lat: store.latitude, lon: store.longitude },
  ...Object.fromEntries(store.week.map((hours, index) => [`field_centro_horario_${DAYS[index]}`, hours])),
  field_centro_horario_esp_abierto: store.openOn.map(({ day, hours }) => ({ fecha: nextDate(day), horario: hours })),
  field_centro_horario_esp_cerrado: store.closedOn.map(nextDate),
});
