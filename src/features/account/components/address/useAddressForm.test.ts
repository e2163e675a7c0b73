import { act, renderHook } from "@testing-library/react-native";
import { startSession } from "#/core/requests/testing/startSession";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { placesOf } from "../../../../../dev-backend/world/places";
import type { UserEntity } from "../../model/UserEntity";
import { useAddressFormV2 } from "./useAddressForm";

const SPLIT_CODE = "46711";
const OTHER_CODE = "12004";

const [, { town, townCode, province }] = placesOf(SPLIT_CODE);
const direccion = { codigoPostal: SPLIT_CODE, poblacion: town, codigoMunicipio: townCode, provincia: province };
const member = { datosPersonales: { direccion } } as UserEntity;

describe("the places of a postal code", () => {
  const backend = useDevBackend();
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

  async function renderForm() {
    const { result, unmount } = renderHook(useAddressFormV2);
    return { form: () => result.current, unmount };
  }

  beforeEach(async () => {
    await startSession(backend, { onNewService: true });
    jest.useFakeTimers();
  });
  afterEach(() => jest.useRealTimers());

  it("are looked up once the typing pauses, and chosen where there is only one", async () => {
    const { form } = await renderForm();
    for (let length = 1; length <= OTHER_CODE.length; length++) {
      act(() => form().setcodigoPostal(OTHER_CODE.slice(0, length)));
      await pass(100);
    }
    expect(form().loadingCitiesAndProvincesList).toBe(true);
    await pass(1000);
    expect(form()).toMatchObject({
      loadingCitiesAndProvincesList: false,
      poblacion: { name: "Castelló de la Plana" },
      provincia: { name: "Castelló" },
    });
    expect(backend.callsTo("GET /rest/app/callejero-cp").length).toBeLessThanOrEqual(2);
  });

  it("stay those of the last postal code when an earlier answer comes late", async () => {
    backend.failNext(`GET /rest/app/callejero-cp?codigo_postal=${SPLIT_CODE}`, { delayMs: 3000 });
    const { form } = await renderForm();
    act(() => form().setcodigoPostal(SPLIT_CODE));
    await pass(100);
    act(() => form().setcodigoPostal(OTHER_CODE));
    await pass(5000);
    expect(form().poblacion?.name).toBe("Castelló de la Plana");
    expect(form().citiesList).toHaveLength(1);
  });

  it("are the member's own again, with the codes needed to look up streets, once changes are discarded", async () => {
    const { form } = await renderForm();
    act(() => form().resetForm(member));
    await pass(1000);
    const own = { poblacion: { name: town, id: townCode }, provincia: { name: province, id: expect.any(String) } };
    expect(form()).toMatchObject(own);
    act(() => form().change({ piso: "7" }));
    act(() => form().resetForm(member));
    expect(form()).toMatchObject({ ...own, piso: "" });
  });

  it("can be asked for again when they fail to load, which is reported only while the form is open", async () => {
    const tell = jest.spyOn(DialogUtils, "showGeneralConnectionErrorModal").mockReturnValue();
    backend.failNext("GET /rest/app/callejero-cp", { status: 500, delayMs: 10 });
    const { form, unmount } = await renderForm();
    act(() => form().setcodigoPostal(OTHER_CODE));
    await pass(100);
    expect(form()).toMatchObject({ codigoPostal: OTHER_CODE, loadingCitiesAndProvincesList: false });
    expect(tell).toHaveBeenCalledTimes(1);
    act(() => form().askForPlacesAgain?.());
    await pass(1000);
    expect(form().poblacion?.name).toBe("Castelló de la Plana");

    backend.failNext("GET /rest/app/callejero-cp", { status: 500, delayMs: 10 });
    act(() => form().setcodigoPostal(SPLIT_CODE));
    await pass(5);
    unmount();
    await pass(100);
    expect(tell).toHaveBeenCalledTimes(1);
  });
});
