import { waitFor } from "@testing-library/react-native";
import type { UserEntity } from "#/features/account/model/UserEntity";
import { checkLocationPermission, findPlacesAt } from "#/platform/location";
import { useDevBackend } from "../../../dev-backend/testing/useDevBackend";
import { AppStore } from "../state/AppStore";
import { UserSliceActions } from "../state/UserReducer";
import { TargetOneManthan } from "./TargetOneManthan";

jest.mock("#/platform/location", () => ({
  isLocationServiceOn: async () => true,
  checkLocationPermission: jest.fn(async () => "granted"),
  getPosition: async () => ({ latitude: 39.47, longitude: -0.38 }),
  findPlacesAt: jest.fn(async () => [{ locality: "València", subLocality: "", country: "España" }]),
}));
jest.mock("#/platform/device", () => ({
  ...jest.requireActual("#/platform/device"),
  getUniqueId: async () => "this-device",
}));
jest.mock("#/platform/network", () => ({
  getNetworkState: async () => ({ isConnected: true }),
  getIpAddress: async () => "10.0.0.1",
}));

const GENERIC = "POST /rest/events/{site}/eventGeneric";
const OPENED = "POST /rest/events/{site}/eventAppNotification";

const member = {
  codigoSocio: "777",
  datosPersonales: { documentoIdentidad: "12345678Z", contacto: { movil: "600000000" } },
  datosInternos: { tarjetaFidelizacion: "999" },
  configuracion: { isInfoSegmentationRestrained: false },
} as UserEntity;

const logIn = (values?: UserEntity) => AppStore.dispatch(UserSliceActions.updateUserData({ values }));

describe("the personalisation service", () => {
  const backend = useDevBackend();
  const lastBody = () => JSON.parse(backend.calls.at(-1)?.body ?? "{}");

  beforeEach(() => logIn(member));

  it("hears who did what, where and when", async () => {
    TargetOneManthan.postEvent("CLICK_BANNER", { rpCode: "Verano", customerCode: "other", interactionCode: 1 });
    await waitFor(() => expect(backend.callsTo(GENERIC)).toHaveLength(1));
    const { session, customer, eventData } = lastBody();
    expect(customer).toEqual({ customerCode: "777", email: "", mobile: "600000000", uuid: "this-device" });
    expect(session).toEqual({
      customerIPAddress: "10.0.0.1",
      city: "València",
      country: "España",
      lat: "39.47",
      lon: "-0.38",
      sessionStartTime: expect.stringMatching(/^\d{13}$/),
      shortLivedCookie: "",
    });
    expect(eventData).toEqual({
      channelCode: 4,
      interactionStartDate: expect.any(Number),
      interactionEndDate: eventData.interactionStartDate,
      householdCode: "",
      customerCode: "other",
      loyaltyCardNo: "999",
      idCardNo: "12345678Z",
      rpCode: "Verano",
      interactionCode: 4006,
      interactionTypeCode: 1,
      interactionDesc: "CLICK_BANNER",
      interactionTypeDesc: "Interacción genérica",
    });
  });

  it.each([
    [
      "the member keeps the place private",
      () => jest.mocked(checkLocationPermission).mockResolvedValueOnce("blocked"),
      {},
    ],
    [
      "nobody knows the place",
      () => jest.mocked(findPlacesAt).mockRejectedValueOnce("offline"),
      { lat: "39.47", lon: "-0.38" },
    ],
  ])("gets the report without the unknown fields when %s", async (_, arrange, position) => {
    arrange();
    await TargetOneManthan.post("PERFIL");
    const { customerIPAddress, sessionStartTime, shortLivedCookie, ...place } = lastBody().session;
    expect(place).toEqual(position);
    expect(lastBody().eventData).not.toHaveProperty("interactionCode");
  });

  it("hears nothing of visitors, unfinished sign-ups and members who refuse", async () => {
    logIn(undefined);
    await TargetOneManthan.post("PERFIL");
    logIn({ ...member, codigoSocio: "" });
    await TargetOneManthan.post("PERFIL");
    logIn({ ...member, configuracion: { ...member.configuracion, isInfoSegmentationRestrained: true } });
    await TargetOneManthan.post("PERFIL");
    await TargetOneManthan.postNotification("t1");
    expect(backend.calls).toEqual([]);
  });

  it("hears nothing of a member who logs out before the report is sent, as it would count for the next one", async () => {
    AppStore.dispatch(UserSliceActions.updateUserLogin({ userLogin: { userLogged: true, loginDate: new Date() } }));
    const reports = [TargetOneManthan.post("PERFIL"), TargetOneManthan.postNotification("t1")];
    AppStore.dispatch(UserSliceActions.updateUserLogin({ userLogin: {} }));
    const hasLeft = { status: "rejected", reason: "MEMBER_HAS_LEFT" };
    expect(await Promise.allSettled(reports)).toEqual([hasLeft, hasLeft]);
    expect(backend.calls).toEqual([]);
  });

  it("hears of opened notifications, the only report whose failure is passed on", async () => {
    await TargetOneManthan.postNotification("t1");
    expect(lastBody().eventData).toMatchObject({ t1TrackId: "t1", type: "Open" });
    backend.failNext(OPENED, { status: 500 });
    await expect(TargetOneManthan.postNotification("t1")).rejects.toBeDefined();
    backend.failNext(GENERIC, { status: 500 });
    await TargetOneManthan.post("PERFIL");
  });
});
