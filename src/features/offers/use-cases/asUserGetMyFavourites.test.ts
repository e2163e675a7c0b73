import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { MisFavoritosSliceActions } from "../model/MisFavoritosReducer";
import { asUserGetMyFavourites } from "./asUserGetMyFavourites";

const STORE_COUPONS = "GET /V2.0/user/coupons";
const held = () => AppStore.getState().MisFavoritosReducer.favoritesList;
const priceData = { minimumUnit: 0.25, intervalUnit: 0.25 };

const bundle = [
  { coddet: "11", descripcion_etiqueta_articulo: "Pan" },
  { coddet: "22", descripcion_etiqueta_articulo: "Queso" },
];

const SERVICES = [
  {
    service: "old",
    onNewService: false,
    call: "GET /V1_Ofertas/ofertastipo",
    body: (kind: string) => ({
      data: {
        ofertas: [
          {
            referencia: "5",
            numero_oferta_misfavoritos: 1,
            tipo_descuento: kind,
            articulo: null,
            articulos_lote: [{ articulos: bundle }],
          },
          { numero_oferta_misfavoritos: 2, tipo_descuento: "%" },
        ],
      },
    }),
    none: { data: { ofertas: null } },
    ofUnknownKind: ["FIXED"],
    withoutStore: [{ id: undefined, priceData: undefined }],
  },
  {
    service: "new",
    onNewService: true,
    call: "GET /rest/app/mis-favoritos",
    body: (kind: string) => ({
      data: [
        {
          numero_oferta_misfavoritos: 1,
          tipo_descuento: kind,
          mis_favoritos_articulo: {
            articulo: {
              codigo_articulo: 5,
              articulos_lote: bundle.map(({ coddet, ...line }) => ({ articulo: { codigo_articulo: coddet, ...line } })),
            },
          },
        },
      ],
    }),
    none: { data: null },
    ofUnknownKind: [],
    withoutStore: [],
  },
];

describe.each(SERVICES)("favourites offers at the $service member service", ({ onNewService, call, ...expected }) => {
  const backend = useDevBackend();
  beforeEach(async () => {
    await startSession(backend, { onNewService });
    AppStore.dispatch(MisFavoritosSliceActions.addCoupons({ response: {} }));
  });

  it("have their discount, the reason why the member has them, and their products", async () => {
    const favourites = await asUserGetMyFavourites();
    expect(held()).toEqual(favourites);
    const [known] = backend.world.favourites[backend.world.members[0].id].offers;
    expect(favourites[`${known.product.code}%%${known.number}%%#12345678Z`]).toMatchObject({
      id: known.id,
      source: "FAVOURITES",
      isOnlineAvailable: true,
      import: { quantity: known.percent, type: "PERCENT" },
      segmentation: { title: "tu selección", imageType: "IC_HEART_WHITE_STROKE" },
      products: [{ id: known.product.id, priceData: { prices: expect.any(Array) } }],
    });
  });

  it("are none for a member to whom the service gives null", async () => {
    backend.failNext(call, { status: 200, body: expected.none });
    expect(await asUserGetMyFavourites()).toEqual({});
  });

  it("keep the quantity steps of a bundle's only product that is sold online", async () => {
    const line = { promotion: { applicationTypeData: { section: { productId: 700 } } }, product: { priceData } };
    const coupons = [{ code: "5%%1%%#12345678Z#22", ...line }];
    backend.failNext(call, { status: 200, body: expected.body("%") });
    backend.failNext(STORE_COUPONS, { status: 200, body: { coupons } });
    const [offer, ...others] = Object.values(await asUserGetMyFavourites());
    expect(offer).toMatchObject({ isOnlineAvailable: true, products: [{ id: 700, name: { es: "Queso" }, priceData }] });
    expect(others).toEqual([]);
  });

  it("do without the online store, and cope with a discount of an unknown kind", async () => {
    backend.failNext(call, { status: 200, body: expected.body("?") });
    const offers = Object.values(await asUserGetMyFavourites());
    expect(offers.map((offer) => offer.import.type)).toEqual(expected.ofUnknownKind);

    backend.failNext(call, { status: 200, body: expected.body("€") });
    backend.failNext(STORE_COUPONS, { status: 500 });
    const [offer] = Object.values(await asUserGetMyFavourites());
    expect([offer.isOnlineAvailable, offer.id]).toEqual([undefined, undefined]);
    expect(offer.products).toMatchObject(expected.withoutStore);
  });

  it("get their products from the online store even when it is slow", async () => {
    const isOnline = () => Object.values(held()).map(({ isOnlineAvailable }) => isOnlineAvailable);
    backend.failNext(STORE_COUPONS, { delayMs: 5000 });
    jest.useFakeTimers({ doNotFake: ["nextTick", "setImmediate", "queueMicrotask"] });
    const loading = asUserGetMyFavourites();
    await jest.advanceTimersByTimeAsync(4000);
    await loading;
    expect(isOnline()).not.toContain(true);
    await jest.advanceTimersByTimeAsync(4000);
    jest.useRealTimers();
    expect(isOnline()).toContain(true);
  });
});
