/*
 * Tests the vouchers' service against the development backend: the coupons it puts in the app's
 * store and the product lines it returns. Expected values come from the backend's own data, so
 * they follow whatever vouchers that holds.
 */
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { ChequesService } from "./ChequesService";

const service = ChequesService.getInstance();

describe("the vouchers' details", () => {
  const backend = useDevBackend();
  const member = () => backend.world.members[0];
  // Reads the store anew at each call, so it shows the state after the latest load.
  const held = () => Object.keys(AppStore.getState().ChequesReducer.tolCheques);

  it("finds the online store's coupons of the open vouchers, and none when the store fails", async () => {
    await startSession(backend);
    await service.loadTolCoupons();
    const open = backend.world.vouchers[member().id].vouchers.filter(({ redeemedOn }) => !redeemedOn);
    // The store's keys join a voucher's code and the member's document with "#". Both sides are
    // sorted because the order does not matter.
    expect(held().toSorted()).toEqual(open.map(({ code }) => `${code}#${member().document}`).toSorted());
    backend.failNext("GET /V2.0/user/coupons", { status: 500 });
    await service.loadTolCoupons();
    // The failed load has to clear the coupons of the successful one, not leave them standing.
    expect(held()).toEqual([]);
  });

  // The two services report missing data differently: the old one answers 200 with an error
  // status, the new one 404. Both must end as an empty list.
  it.each([
    ["old", "GET /V1_Account/getRiviroDeduv", { status: 200, body: { status: "error" } }],
    ["new", "GET /rest/app/riviro-deduv", { status: 404 }],
  ])("lists the products behind the growth part, with the %s member service", async (generation, call, nothing) => {
    await startSession(backend, { onNewService: generation === "new" });
    // Affects one call only, so the second request below gets the real lines.
    backend.failNext(call, nothing);
    expect((await service.getActualChequeRegaloDetails()).data).toMatchObject({ data: [], procesando: false });

    const { vouchers, growthLines } = backend.world.vouchers[member().id];
    const { data } = await service.getActualChequeRegaloDetails();
    expect(data.data).toHaveLength(growthLines.length);
    // Ids are expected as text and the period without hyphens, whichever service answered.
    expect(data.data[0]).toMatchObject({
      codigo_articulo: growthLines[0].product.code,
      idRiviro_deduv_registro_desglose_productos: String(growthLines[0].id),
      importe_descuento_acumulado: growthLines[0].discount,
      periodo_desde: vouchers[0].month.replaceAll("-", ""),
    });
  });
});
