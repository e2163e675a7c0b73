import { fillStoreLoginPort } from "#/core/ports/storeLoginPort";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { TolUserServices } from "./TolUserServices";

describe("TolUserServices", () => {
  const backend = useDevBackend();
  const { updatePhone } = TolUserServices.getInstance();

  const USER = "/V1.0/user/{id}";
  const heldUser = () => AppStore.getState().TolUserDataReducer;

  beforeEach(async () => {
    AppStore.dispatch(TolUserDataReducerSliceActions.onResetReducer());
    fillStoreLoginPort({ setUserSelectedAddress: async () => {}, refreshShoppingCart: async () => {} });
    await startSession(backend);
  });

  it("changes only the phone, even if the store's user has not been read yet", async () => {
    await updatePhone("611222333");
    const [{ body }] = backend.callsTo(`PUT ${USER}`);
    expect(JSON.parse(body)).toMatchObject({
      origin: "app",
      userId: backend.world.members[0].id,
      personalInfo: { name: "Empar", phone1: "611222333" },
    });
    expect(heldUser().personalInfo).toMatchObject({ name: "Empar", phone1: "611222333" });
  });

  it.each([
    ["the store refuses the change", `PUT ${USER}`],
    ["the user cannot be read", `GET ${USER}`],
  ])("changes nothing when %s", async (_, call) => {
    backend.failNext(call, { status: 500, times: 9 });
    await expect(updatePhone("611222333")).rejects.toHaveProperty("errorType");
    expect(heldUser().personalInfo.phone1).not.toBe("611222333");
    expect(backend.world.delivery.contactPhones[backend.world.members[0].id]).not.toBe("611222333");
  });
});
