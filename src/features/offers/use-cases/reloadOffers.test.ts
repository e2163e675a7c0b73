import { waitFor } from "@testing-library/react-native";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { changeSession } from "#/core/state/session";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { asUserGetMyCoupons } from "./asUserGetMyCoupons";
import { reloadOffers } from "./reloadOffers";

const OFFERS = "GET /V1_Ofertas/ofertastipo";

describe("offers for another zone or language", () => {
  const backend = useDevBackend();
  const coupons = () => Object.keys(AppStore.getState().CouponsReducer.coupons);

  it("do not remove the next member's when they arrive late", async () => {
    await startSession(backend);
    const { letGo } = backend.holdNext(OFFERS, { times: 3 });
    const late = reloadOffers({ isOtherZone: true });
    await waitFor(() => expect(backend.callsTo(OFFERS)).toHaveLength(3));
    changeSession();
    changeSession();
    await asUserGetMyCoupons();
    expect(coupons()).not.toEqual([]);
    letGo();
    await late;
    expect(coupons()).not.toEqual([]);
  });
});
