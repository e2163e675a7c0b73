import { act, renderHook, waitFor } from "@testing-library/react-native";
import { fillStoreLoginPort } from "#/core/ports/storeLoginPort";
import { startSession } from "#/core/requests/testing/startSession";
import { refreshShoppingCart } from "#/features/cart/services/storedCart";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { setUserSelectedAddress } from "../../data/deliveryZone";
import { useAddAddressScreenController } from "./useAddAddressScreenController";

describe("a new address", () => {
  const backend = useDevBackend();

  async function fill() {
    await refreshShoppingCart();
    const navigation = { isFocused: () => false, addListener: () => () => {} };
    const form = renderHook(() => useAddAddressScreenController({ route: {}, navigation } as never));
    const { change } = form.result.current;
    act(() => change({ streetType: "Calle", street: "Nova", streetNumber: "1", postalCode: "46001" }));
    return form;
  }

  beforeEach(async () => {
    fillStoreLoginPort({ setUserSelectedAddress, refreshShoppingCart });
    await startSession(backend);
  });

  it("is saved with what was typed while its postal code was looked up", async () => {
    const { result } = await fill();
    const { hasCome, letGo } = backend.holdNext("POST /V1.0/commons/zipCode/validate");
    act(() => void result.current.submit());
    await act(() => hasCome);
    act(() => result.current.change({ floor: "3" }));
    await act(letGo);
    await waitFor(() => expect(result.current.isLoading).toBe(false));
    const [added] = backend.world.delivery.addresses[backend.world.members[0].id];
    expect(added).toMatchObject({ street: "Nova", floor: "3", city: "València" });
  });

  it("says nothing about its postal code once it is closed", async () => {
    const showDialog = jest.spyOn(DialogUtils, "showDialog").mockReturnValue();
    const { result, unmount } = await fill();
    const { hasCome, letGo } = backend.holdNext("POST /V1.0/commons/zipCode/validate", { status: 500 });
    act(() => result.current.onLeavePostalCode());
    await act(() => hasCome);
    unmount();
    await letGo();
    expect(showDialog).not.toHaveBeenCalled();
  });

  it("shows no endless spinner when the store knows no address of the member", async () => {
    const user = { userId: 1, personalInfo: {}, personalAddress: null };
    backend.failNext("GET /V1.0/user/{id}", { status: 200, body: user });
    const { result } = await fill();
    await act(() => result.current.submit());
    expect(result.current.isLoading).toBe(false);
  });
});
