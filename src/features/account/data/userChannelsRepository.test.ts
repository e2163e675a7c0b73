import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { UserSliceActions } from "#/core/state/UserReducer";
import { TR } from "#/i18n/TR";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { isEcoTicketActive } from "../hooks/memberHooks";
import { EChanelCode } from "../model/ChannelOption";
import type { UserEntity } from "../model/UserEntity";
import { UserService } from "../services/UserService";
import { asUserChangeCommunicationChannel, asUserChangeEcoTicketState } from "../use-cases/memberChanges";

const settings = () => AppStore.getState().UserReducer.userData?.configuracion;

describe.each([
  { service: "old", onNewService: false, update: "PUT /V1_Account/updateUser" },
  { service: "new", onNewService: true, update: "PATCH /rest/app/socio" },
])("a member of the $service member service", ({ onNewService, update }) => {
  const backend = useDevBackend();

  async function start(configuracion: Partial<UserEntity["configuracion"]>) {
    await startSession(backend, { onNewService });
    const userData = AppStore.getState().UserReducer.userData as UserEntity;
    AppStore.dispatch(UserSliceActions.updateUserData({ values: { ...userData, configuracion } as UserEntity }));
    return backend.world.members[0];
  }

  it("is offered post and online", async () => {
    await start({});
    const { data } = await UserService.getInstance().getUserCommunicationChannel();
    expect(data.data.map(({ codcan, desc30_va }) => [codcan, desc30_va])).toEqual([
      ["1", "Correu ordinari"],
      ["3", "En línia"],
    ]);
  });

  it.each([
    [EChanelCode.ORDINARY, "post"],
    [EChanelCode.ONLINE, "online"],
  ])("who refused all communications chooses channel %s", async (channel, there) => {
    const member = await start({ restringirInfo: true, isEcoTicketActive: true });
    Object.assign(member, { refusesCommunications: true, channel: "" });
    await asUserChangeCommunicationChannel(channel);
    expect(member).toMatchObject({ channel: there, refusesCommunications: false });
    expect(settings()).toEqual({ codigoCanal: channel, restringirInfo: false, isEcoTicketActive: true });
  });

  it("switches the eco ticket", async () => {
    const member = await start({ isEcoTicketActive: true });
    await asUserChangeEcoTicketState(false);
    expect([member.hasEcoTicket, isEcoTicketActive()]).toEqual([false, false]);
  });

  it("keeps the settings that the service did not change", async () => {
    await start({ restringirInfo: true, isEcoTicketActive: false });
    backend.failNext(update, { status: 200, body: { success: false }, times: 2 });
    await expect(asUserChangeEcoTicketState(true)).rejects.toBeTruthy();
    await expect(asUserChangeCommunicationChannel(EChanelCode.ONLINE)).rejects.toBeTruthy();
    expect(settings()).toEqual({ restringirInfo: true, isEcoTicketActive: false });
    expect(backend.callsTo("GET /V1_Account/changeCanalComunicacion")).toHaveLength(0);
  });
});

describe("a forgotten password", () => {
  const backend = useDevBackend();

  it("is recovered by e-mail, for those whom the service knows", async () => {
    await startSession(backend, { isVisitor: true });
    const { resetPassword } = UserService.getInstance();
    await resetPassword(backend.world.members[0].email);
    await expect(resetPassword("nobody@example.com")).rejects.toBe(TR("TR_NO_SE_HA_PODIDO_ENCONTRAR_TU_CUENTA"));
    backend.failNext("GET /V1_Account/resetPass", { status: 200, body: { success: false } });
    await expect(resetPassword("nobody@example.com")).rejects.toBe(TR("TR_NO_HAY_CONEXION_A_INTERNET"));
  });
});
