import { navigate, navigatePush } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { UserSliceActions } from "#/core/state/UserReducer";
import type { UserEntity } from "#/features/account/model/UserEntity";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { shopProducts } from "../../../../dev-backend/world/shopData";
import { TOLProductsService } from "./TOLProductsService";

jest.mock("#/core/navigation/navigationRef");

const { getTolProductByCode, getTolProductByCodes, getSearchRecommendations, openUserMorePurchases } =
  TOLProductsService.getInstance();
const [apples, pears] = shopProducts.map(({ code }) => code);

describe("the product service", () => {
  const backend = useDevBackend();
  beforeEach(() => startSession(backend));

  it("finds one product by its code, and fails for anything else", async () => {
    await expect(getTolProductByCode(apples)).resolves.toMatchObject({ code: apples });
    await expect(getTolProductByCode(`${apples},${pears}`)).rejects.toBeUndefined();
    await expect(getTolProductByCode("0&productCodes=1")).rejects.toBeUndefined();
  });

  it("finds several products, leaving out unknown codes", async () => {
    const found = await getTolProductByCodes([apples, "none", pears]);
    expect(found.map(({ code }) => code).sort()).toEqual([apples, pears].sort());
    await expect(getTolProductByCodes(["none"])).rejects.toBeUndefined();
  });

  it("suggests searches for a text, without a call when the text is empty", async () => {
    expect(await getSearchRecommendations("")).toEqual([]);
    expect(backend.callsTo("GET /V1.0/catalog/product/tag")).toEqual([]);
    expect((await getSearchRecommendations("lec")).length).toBeGreaterThan(0);
    backend.failNext("GET /V1.0/catalog/product/tag", { status: 200, body: {} });
    await expect(getSearchRecommendations("lec")).rejects.toBeDefined();
  });

  it.each([
    ["a visitor", undefined, "RegistrationRequiredModal"],
    ["a member who refuses recommendations", true, "InfoTextModal"],
    ["another member", false, "CategorySearchResultListScreen"],
  ])("shows the products bought most, or why not: to %s", async (_, isInfoSegmentationRestrained, route) => {
    jest.clearAllMocks();
    await startSession(backend, { isVisitor: isInfoSegmentationRestrained === undefined });
    // The new member service gives no id while a sign-up is being processed.
    const values = { idSocio: "", configuracion: { isInfoSegmentationRestrained } } as UserEntity;
    if (isInfoSegmentationRestrained !== undefined) AppStore.dispatch(UserSliceActions.updateUserData({ values }));
    openUserMorePurchases();
    const calls = [navigate, navigatePush].flatMap((open) => jest.mocked(open).mock.calls);
    expect(calls.map(([name]) => name)).toEqual([route]);
  });
});
