import { act, renderHook } from "@testing-library/react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { startSession } from "#/core/requests/testing/startSession";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { placesOf } from "../../../../../dev-backend/world/places";
import { useSelectStreetScreenController } from "./useSelectStreetScreenController";

const [{ postalCode, townCode, provinceCode }] = placesOf("46711");

describe("the search for a street", () => {
  const backend = useDevBackend();
  const onSelect = jest.fn();
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const searches = () => backend.callsTo("GET /rest/app/via-tipo").map(({ query }) => query.get("desc_via"));

  function open() {
    const params = { postalCode, cityId: townCode, provinceId: provinceCode, onSelect };
    const props = { route: { params } } as unknown as ScreenProps<"SelectStreetScreen">;
    const { result } = renderHook(() => useSelectStreetScreenController(props));
    const names = () => result.current.actualSearchList.map(({ name }) => name);
    return { screen: () => result.current, names };
  }

  beforeEach(async () => {
    await startSession(backend, { onNewService: true });
    jest.useFakeTimers();
  });
  afterEach(() => jest.useRealTimers());

  it("begins by itself from the third letter on, once the typing pauses, or with the search key", async () => {
    const { screen, names } = open();
    act(() => screen().setText("ma"));
    await pass(1000);
    expect(searches()).toEqual([]);
    act(() => screen().onSearch());
    await pass(600);
    act(() => screen().setText("maj"));
    await pass(400);
    act(() => screen().setText("majo"));
    expect(screen().isLoading).toBe(true);
    await pass(600);
    expect(searches()).toEqual(["ma", "majo"]);
    expect(names()).toEqual(["Major"]);
    expect(screen().isLoading).toBe(false);
  });

  it.each([
    ["a later search", "església", ["de l’Església"]],
    ["a cleared text", "", []],
  ])("ignores an answer that arrives after %s", async (_, text, found) => {
    backend.failNext("GET /rest/app/via-tipo", { delayMs: 2000 });
    const { screen, names } = open();
    act(() => screen().setText("major"));
    await pass(600);
    act(() => screen().setText(text));
    await pass(3000);
    expect(names()).toEqual(found);
    expect(screen().isLoading).toBe(false);
  });

  it("finds nothing when it fails", async () => {
    backend.failNext("GET /rest/app/via-tipo", { status: 500 });
    const { screen, names } = open();
    act(() => screen().setText("major"));
    await pass(600);
    expect(names()).toEqual([]);
    expect(screen()).toMatchObject({ isLoading: false, canSearch: true });
  });
});
