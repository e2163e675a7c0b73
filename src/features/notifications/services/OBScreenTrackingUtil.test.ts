import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { UserSliceActions } from "#/core/state/UserReducer";
import type { UserEntity } from "#/features/account/model/UserEntity";
import { checkLocationPermission, getPosition, isLocationServiceOn } from "#/platform/location";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { OBScreenTrackingUtil } from "./OBScreenTrackingUtil";

jest.mock("#/platform/location");

const tracking = OBScreenTrackingUtil.getInstance();
const { trackScreen, makeLogin, logout } = tracking;
const REGISTRATION = "POST /api/customers/{code}/new_customer";
const STAY = "POST /api/customers/{code}/screen_time";

describe("screen times", () => {
  const backend = useDevBackend();
  let now = Date.now();

  beforeEach(() => {
    jest.mocked(isLocationServiceOn).mockResolvedValue(true);
    jest.mocked(checkLocationPermission).mockResolvedValue("denied");
  });

  async function start({ isVisitor = false } = {}) {
    jest.spyOn(Date, "now").mockImplementation(() => now);
    await startSession(backend, { isVisitor });
    logout();
    if (isVisitor) return undefined;
    const { codigoSocio } = AppStore.getState().UserReducer.userData ?? {};
    const values = {
      codigoSocio,
      datosPersonales: { nombre: "Ana", apellido1: "Soler", fechaNacimiento: "19800229", contacto: {} },
      datosInternos: { codigoTiendaCaptacion: "17" },
      configuracion: { isInfoSegmentationRestrained: true },
    } as UserEntity;
    AppStore.dispatch(UserSliceActions.updateUserData({ values }));
    return values;
  }

  const sendData = jest.spyOn(tracking, "sendData");

  async function visit(screen: string, stay: number) {
    trackScreen(screen);
    now += stay;
    trackScreen("next");
    await Promise.allSettled(sendData.mock.results.map(({ value }) => value));
  }

  const reports = () => backend.callsTo(STAY).map(({ body }) => JSON.parse(body));

  it("are sent for stays of more than a tenth of a second, by a device that is registered once", async () => {
    await start();
    await visit("short", 100);
    await visit("home", 101);
    await visit("store", 5000);
    expect(reports()).toMatchObject([
      { screen: "home", elapsed_time: 101 },
      { screen: "store", elapsed_time: 5000 },
    ]);
    expect(backend.callsTo(REGISTRATION)).toHaveLength(1);

    backend.failNext(STAY, { status: 401 });
    await visit("refused", 200);
    await visit("again", 200);
    expect(backend.callsTo(REGISTRATION)).toHaveLength(2);
  });

  it("are not sent for visitors", async () => {
    await start({ isVisitor: true });
    await visit("home", 5000);
    expect(backend.calls.filter(({ service }) => service === "panel")).toHaveLength(0);
  });

  it.each([
    ["its position when the member allows that", "granted" as const, { lat: "39.5", lon: "-0.4" }],
    ["no position otherwise", "denied" as const, { lat: "", lon: "" }],
  ])("register the device with %s", async (_, permission, place) => {
    jest.mocked(checkLocationPermission).mockResolvedValue(permission);
    jest.mocked(getPosition).mockResolvedValue({ latitude: 39.5, longitude: -0.4 });
    await makeLogin(await start());
    const [{ body }] = backend.callsTo(REGISTRATION);
    expect(JSON.parse(body)).toMatchObject({
      ...place,
      gps_enabled: true,
      info_segmentacion: "S",
      shop: "17",
      email: "",
    });
    expect(body).not.toContain("family_unit");
  });
});
