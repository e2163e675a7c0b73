import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { get } from "#/core/requests/call";
import { storeCall } from "#/core/requests/storeCall";
import { AppStore } from "#/core/state/AppStore";
import { memberCode } from "#/core/state/heldMember";
import { isUserLogged } from "#/core/state/isUserLogged";
import { UserSliceActions } from "#/core/state/UserReducer";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { TaskTolPutUser } from "#/features/account/api/TaskTolPutUser";
import { authRepository } from "#/features/account/data/authRepository";
import { userChannelsRepository } from "#/features/account/data/userChannelsRepository";
import { EChanelCode } from "#/features/account/model/ChannelOption";
import { LoginUtils } from "#/features/account/services/LoginUtils";
import { LoginUtilsV1 } from "#/features/account/services/LoginUtilsV1";
import { addProductIntoShoppingCart } from "#/features/cart/services/cartEdits";
import { removeAllItems } from "#/features/cart/services/storedCart";
import { OBScreenTrackingUtil } from "#/features/notifications/services/OBScreenTrackingUtil";
import { getAllKeys, removeItem } from "#/platform/secureStore";
import type { Failure } from "../../dev-backend/calls";
import { createToken } from "../../dev-backend/members";
import { useDevBackend } from "../../dev-backend/testing/useDevBackend";
import { createMembers, digestOf, type Member, PASSWORD } from "../../dev-backend/world/members";
import { fillPorts } from "./fillPorts";

const [first, , next] = createMembers();

const GetMenu = storeCall(() => get<unknown[]>(ApiUrls.URL_TOL_SHOPPING_CATEGORY_MENU()));
const getMenu = () => new GetMenu().makeCallWithTokenControl();

describe("what a member began does not touch the next one", () => {
  const backend = useDevBackend();
  const nextAtServices = () => backend.world.members.find(({ id }) => id === next.id);

  const logIn = ({ id, document }: Member) =>
    RemoteConfig.getUseNewAPIVersion()
      ? LoginUtils.loginUser(createToken("code", id, 60))
      : LoginUtilsV1.loginUser(document, PASSWORD);

  async function enter(useV2: boolean) {
    fillPorts();
    AppStore.dispatch(UserSliceActions.updateUserLogin({ userLogin: {} }));
    for (const key of await getAllKeys()) await removeItem(key);
    await OriginalStorageModel.EnvText.saveIntoStorage({ useV2 });
    await RemoteConfig.updateValues(0);
    await logIn(first);
  }

  /** The first member logs out while `call` is slow, the next one logs in and shops, and then the answer arrives. */
  async function changeMemberDuring(call: string, action: () => Promise<unknown>, failure: Failure = {}) {
    const slow = backend.holdNext(call, failure);
    const late = action().catch(() => {});
    await slow.hasCome;
    await LoginUtils.logOutUser();
    await logIn(next);
    await getMenu();
    slow.letGo();
    await late;
    expect([isUserLogged(), memberCode()]).toEqual([true, next.code]);
  }

  const changePassword = () => authRepository.setUserPassword("Mercat2028!");

  it("when the old member service refuses a call", async () => {
    await enter(false);
    const expired = { status: 401, body: { message: "El token ha caducado" } };
    await changeMemberDuring("PUT /V1_Account/changePassword", changePassword, expired);
    expect(backend.callsTo("PUT /V1_Account/changePassword")).toHaveLength(1);
  });

  it("when their login ends while the app checks whether the password has changed", async () => {
    await enter(false);
    backend.failNext("PUT /V1_Account/changePassword", { status: 0, isWorkDone: true });
    const expired = { status: 401, body: { message: "El token ha caducado" } };
    backend.failNext("PUT /V1_Account/changePassword", expired);
    await expect(changePassword()).rejects.toBe("MEMBER_HAS_LEFT");
  });

  it("when the identity provider refuses a renewal", async () => {
    await enter(true);
    const { userLogin } = AppStore.getState().UserReducer;
    AppStore.dispatch(UserSliceActions.updateUserLogin({ userLogin: { ...userLogin, tokenDateExpires: new Date(0) } }));
    await changeMemberDuring("POST /oauth2/token", LoginUtils.updateUser, { status: 400 });
  });

  it("when the store refuses a login, and the next member's calls have a token of their own", async () => {
    await enter(false);
    await changeMemberDuring("POST /V3.0/account/token", getMenu, { status: 403 });
    const users = backend.callsTo("GET /V1.0/shopping/category/menu").map(({ headers }) => headers.get("X-TOL-USERID"));
    expect(users).toEqual([String(next.id)]);
  });

  it("when the store refuses a change", async () => {
    await enter(false);
    await getMenu();
    const change = () => new TaskTolPutUser().makeCallWithTokenControl({ personalInfo: { name: "Empar" } } as never);
    await changeMemberDuring("PUT /V1.0/user/{id}", change, { status: 403, errorType: "TOKEN" });
    expect(backend.callsTo("PUT /V1.0/user/{id}")).toHaveLength(1);
  });

  it.each([
    ["old", false, "PUT /V1_Account/changePassword"],
    ["new", true, "POST /oauth2/token"],
  ])("when a password changes at the %s service", async (_, onNewService, call) => {
    await enter(onNewService);
    const { password } = AppStore.getState().UserReducer.userLogin;
    await changeMemberDuring(call, changePassword);
    expect(nextAtServices()?.passwordDigest).toBe(digestOf(PASSWORD));
    expect((await OriginalStorageModel.UserLogin.loadFromStorage()).password).toBe(password);
  });

  it("when a channel is chosen in two steps", async () => {
    backend.world.members[0].refusesCommunications = true;
    await enter(false);
    const choose = () => userChannelsRepository.setCommunicationChannel(EChanelCode.ORDINARY);
    await changeMemberDuring("PUT /V1_Account/updateUser", choose);
    expect(nextAtServices()?.channel).toBe("online");
    expect(AppStore.getState().UserReducer.userData?.configuracion.codigoCanal).toBe(EChanelCode.ONLINE);
  });

  it("when their cart is to be emptied after a change that is still being sent", async () => {
    await enter(false);
    await getMenu();
    const cart = backend.world.carts[next.id];
    cart.lines.push({ productId: 70745, quantity: 2, remarks: "" });
    await changeMemberDuring("POST /V2.0/shopping/cart/products", () =>
      Promise.allSettled([addProductIntoShoppingCart([{ id: 70745, quantity: 1, remark: "" }]), removeAllItems()]),
    );
    expect(cart.lines).toHaveLength(1);
  });

  it("when the panel registers the device", async () => {
    await enter(false);
    const panel = OBScreenTrackingUtil.getInstance();
    panel.logout();
    await changeMemberDuring("POST /api/customers/{code}/new_customer", () => panel.sendData("A", 500));
    await panel.sendData("B", 500);
    const [report] = backend.callsTo("POST /api/customers/{code}/screen_time").slice(-1);
    expect(report.body).toContain(`panelX${next.id}X`);
  });
});
