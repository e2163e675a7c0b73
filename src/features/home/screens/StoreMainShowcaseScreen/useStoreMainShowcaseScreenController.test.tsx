import { act, renderHook, waitFor } from "@testing-library/react-native";
import { emit } from "#/core/navigation/eventBus";
import { startSession } from "#/core/requests/testing/startSession";
import { TaskTolGetDeliveryAddress } from "#/features/delivery/api/addressCalls";
import { setUserSelectedAddress } from "#/features/delivery/data/deliveryZone";
import { InStore } from "#/ui/testing/InStore";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { useStoreMainShowcaseScreenController } from "./useStoreMainShowcaseScreenController";

describe("the store's first page", () => {
  const backend = useDevBackend();

  it("loads its three rows of products once for each address and day", async () => {
    await startSession(backend);
    const addresses = await new TaskTolGetDeliveryAddress().makeCallWithTokenControl();
    await act(() => setUserSelectedAddress([addresses[0]], true));
    const page = renderHook(useStoreMainShowcaseScreenController, { wrapper: InStore }).result;
    const seeProducts = () =>
      waitFor(() => {
        const { nowCheaper, riviroDeduv, ourBrandsController } = page.current;
        for (const { productList } of [nowCheaper, riviroDeduv, ourBrandsController])
          expect(productList).not.toEqual([]);
      });
    await seeProducts();
    await act(() => setUserSelectedAddress([addresses[1]], true));
    await seeProducts();
    expect(backend.callsTo("GET /V1.0/catalog/product")).toHaveLength(6);
    act(() => emit("NewDay"));
    await waitFor(() => expect(backend.callsTo("GET /V1.0/catalog/product")).toHaveLength(9));
  });
});
