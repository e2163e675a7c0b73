import { DateFormats } from "#/core/model/DateFormats";
import { dayjs } from "#/core/model/dayjs";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { EStoreServices, type ServicesShop } from "../model/ServicesShop";
import type { StoreByIpAnswer, StoreInfo, StoresAnswer } from "../model/StoreInfo";

/** Beginning with Sunday, as in `Date`. */
const WEEKDAYS = [
  [I18nConstants.TR_DOMINGO, "field_centro_horario_domingo"],
  [I18nConstants.TR_LUNES, "field_centro_horario_lunes"],
  [I18nConstants.TR_MARTES, "field_centro_horario_martes"],
  [I18nConstants.TR_MIERCOLES, "field_centro_horario_miercoles"],
  [I18nConstants.TR_JUEVES, "field_centro_horario_jueves"],
  [I18nConstants.TR_VIERNES, "field_centro_horario_viernes"],
  [I18nConstants.TR_SABADO, "field_centro_horario_sabado"],
] as const;

const HOURS_INDENT = "\n     ";

/** Writes the opening hours of the seven days from today on, a line for each. */
function transformDirection(shop: ServicesShop): string {
  const openDays = shop.field_centro_horario_esp_abierto ?? [];
  const closedDays = shop.field_centro_horario_esp_cerrado ?? [];
  const today = dayjs();
  const lines = WEEKDAYS.map((_, daysAhead) => {
    const day = today.add(daysAhead, "day");
    const date = day.format(DateFormats.DD__MM__YYYY);
    const [name, field] = WEEKDAYS[day.day()];
    const special = openDays.find(({ fecha }) => fecha === date);
    const hours = special ? [...["", ...special.horario]].join(HOURS_INDENT) : shop[field];
    const isOpen = hours && typeof hours === "string" && !closedDays.includes(date);
    return `${TR(name)}: ${isOpen ? hours : TR(I18nConstants.TR_CERRADO)}`;
  });
  return lines.join("\n");
}

function toStoreInfo(shop: ServicesShop): StoreInfo {
  const { field_servicios_centro: services, field_coordenadas: place } = shop;
  const flag = (service: EStoreServices) => (services?.includes(service) ? "1" : "0");
  const hours = transformDirection(shop);
  return {
    id: shop.field_codigo_centro,
    codigo: shop.field_codigo_centro,
    direccion: shop.field_localizacion,
    cpostal: shop.field_codigo_postal,
    id_poblacion: shop.field_id_poblacion_centro,
    id_provincia: shop.field_id_provincia_centro,
    id_ensena: shop.field_id_ensena_centro,
    horario: hours,
    horario_v: hours,
    telefono: shop.field_telefono,
    parking: flag(EStoreServices.PARKING),
    minusvalidos: flag(EStoreServices.MINUSVALIDO),
    compradom: flag(EStoreServices.COMPRA_A_DOMICILIO),
    gasolinera: flag(EStoreServices.GASOLINERA),
    coordx: String(place?.lon ?? ""),
    coordy: String(place?.lat ?? ""),
    ip_tienda: shop.field_ip_tienda,
    notificacion: shop.field_notificacion_centro,
  };
}

const good = { success: true, message: "" };

export const newStoreListToOldStoreList = (shops: ServicesShop[]): StoresAnswer => ({
  ...good,
  data: { ...good, tiendas: shops.map(toStoreInfo) },
});

export const newStoreListToOldStoreListById = (shops: ServicesShop[]): StoreByIpAnswer => ({
  ...good,
  data: { ...good, tienda: shops.map(({ field_codigo_centro }) => ({ id: field_codigo_centro })) },
});
