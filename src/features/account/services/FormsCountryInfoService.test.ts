import { startSession } from "#/core/requests/testing/startSession";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { FormsCountryInfoService } from "./FormsCountryInfoService";

describe("FormsCountryInfoService", () => {
  const backend = useDevBackend();
  const service = FormsCountryInfoService.getInstance();

  const SPLIT_CODE = "46711";
  const UNKNOWN_CODE = "99999";

  describe.each([
    { generation: "old", onNewService: false, towns: "GET /V1_sistemas/getMunicipios" },
    { generation: "new", onNewService: true, towns: "GET /rest/app/callejero-cp" },
  ])("the places of the $generation member service", ({ onNewService, towns }) => {
    beforeEach(() => startSession(backend, { onNewService }));

    it("have the shape that both generations share", async () => {
      const [{ data: countries }, { data: types }] = await Promise.all([service.getCountry(), service.getStreetType()]);
      expect(countries.paises).toContainEqual({ codigo_pais: "724", descripcion_pais: "España" });
      expect(types.tipo_vias).toContainEqual({ tipo_via: "AV", descripcion_social: "Avenida" });

      const withId = (id: string) => (onNewService ? { id } : {});
      expect(await service.getProvinces(SPLIT_CODE)).toEqual([{ name: "València", ...withId("46") }]);
      expect(await service.getCity(SPLIT_CODE)).toEqual([
        { name: "Miramar", ...withId(expect.any(String)) },
        { name: "Guardamar de la Safor", ...withId(expect.any(String)) },
      ]);
    });

    it.each([
      ["too short", "4671", 0],
      ["too long", "467111", 0],
      ["unknown", UNKNOWN_CODE, 1],
    ])("are an empty list for a postal code that is %s", async (_, postalCode, calls) => {
      expect(await service.getCity(postalCode)).toEqual([]);
      expect(await service.getProvinces(postalCode)).toEqual([]);
      expect(backend.callsTo(towns).length).toBeGreaterThanOrEqual(calls);
      if (!calls) expect(backend.callsTo(towns)).toHaveLength(0);
    });
  });

  it("a refusal of the old service is a failure, and is not kept as an answer", async () => {
    await startSession(backend);
    backend.failNext("GET /V1_sistemas/getPaises", { status: 200, body: { success: false } });
    await expect(service.getCountry()).rejects.toBeUndefined();
    expect((await service.getCountry()).data.paises).not.toHaveLength(0);
  });

  it("streets are asked for every time, and a failure is passed on", async () => {
    await startSession(backend, { onNewService: true });
    const [{ id: town = "" }] = await service.getCity(SPLIT_CODE);
    const find = () => service.getStreet("major", SPLIT_CODE, "46", town);
    expect(await find()).toEqual([{ name: "Major", type: "CL" }]);
    backend.failNext("GET /rest/app/via-tipo", { status: 500 });
    await expect(find()).rejects.toBeDefined();
  });
});
