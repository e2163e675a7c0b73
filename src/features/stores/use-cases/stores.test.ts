import { startSession } from "#/core/requests/testing/startSession";
import { OUTSIDE_ADDRESS } from "../../../../dev-backend/services/shops";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { shopStores } from "../../../../dev-backend/world/shopData";
import { newStoreListToOldStoreList } from "../data/storeMappers";
import type { ServicesShop } from "../model/ServicesShop";
import { asUserGetAllStoresInfo, asUserGetStoreByIp } from "./stores";

describe.each([
  ["old", "GET /V1_shops/getAll", { status: 200, body: { success: false } }],
  ["new", "GET /services/shops/getAll/{id}", { status: 200, body: {} }],
])("the stores of the %s generation", (generation, ALL, failure) => {
  const backend = useDevBackend();
  beforeEach(() => startSession(backend, { onNewService: generation === "new", isVisitor: true }));

  it("have the shape that both generations share, and are loaded once a day", async () => {
    backend.failNext(ALL, failure);
    await expect(asUserGetAllStoresInfo()).rejects.toBeDefined();
    const { data } = await asUserGetAllStoresInfo();
    const [store] = shopStores;
    expect(data.tiendas).toHaveLength(shopStores.length);
    expect(data.tiendas[0]).toMatchObject({
      id: store.id,
      direccion: store.address,
      id_ensena: store.brand,
      coordx: String(store.longitude),
      coordy: String(store.latitude),
      parking: store.services.includes("parking") ? "1" : "0",
    });
    await asUserGetAllStoresInfo();
    expect(backend.callsTo(ALL)).toHaveLength(2);
  });

  it("are found by the address of their network", async () => {
    const { data } = await asUserGetStoreByIp("10.20.30.40");
    expect(shopStores.map(({ id }) => id)).toContain(data.tienda[0].id);
    expect((await asUserGetStoreByIp(OUTSIDE_ADDRESS)).data.tienda).toEqual([]);
  });
});

it("writes the opening hours of seven days from today on, where a closing goes before special hours", () => {
  jest.useFakeTimers({ now: new Date(2027, 0, 6, 12) });
  const shop = {
    field_centro_horario_miercoles: "9:00 - 21:30",
    field_centro_horario_jueves: "9:00 - 21:30",
    field_centro_horario_viernes: "9:00 - 21:30",
    field_centro_horario_sabado: [] as unknown,
    field_centro_horario_domingo: "",
    field_centro_horario_esp_abierto: [
      { fecha: "07/01/2027", horario: ["9:00 - 14:00", "17:00 - 20:00"] },
      { fecha: "08/01/2027", horario: ["9:00 - 14:00"] },
    ],
    field_centro_horario_esp_cerrado: ["08/01/2027"],
  } as ServicesShop;
  const [{ horario, horario_v, coordx }] = newStoreListToOldStoreList([shop]).data.tiendas;
  jest.useRealTimers();
  expect(horario.split("\n")).toEqual([
    "Miércoles: 9:00 - 21:30",
    "Jueves: ",
    "     9:00 - 14:00",
    "     17:00 - 20:00",
    "Viernes: Cerrado",
    "Sábado: Cerrado",
    "Domingo: Cerrado",
    "Lunes: Cerrado",
    "Martes: Cerrado",
  ]);
  expect([horario_v, coordx]).toEqual([horario, ""]);
});

it("reads a store whose special days and services are null", () => {
  const shop = {
    field_centro_horario_lunes: "9:00 - 21:30",
    field_centro_horario_esp_abierto: null,
    field_centro_horario_esp_cerrado: null,
    field_servicios_centro: null,
  } as unknown as ServicesShop;
  const [{ horario, parking }] = newStoreListToOldStoreList([shop]).data.tiendas;
  expect(horario).toContain("Lunes: 9:00 - 21:30");
  expect(parking).toBe("0");
});
