import { act, renderHook } from "@testing-library/react-native";
import type { RouteHandle } from "#/core/navigation/RootParamList";
import { findPlaces, type Position } from "#/platform/location";
import { followUserPosition } from "../../services/followUserPosition";
import { useStoresFinderScreenController } from "./useStoresFinderScreenController";

jest.mock("#/platform/location");
jest.mock("../../services/followUserPosition");
jest.mock("../../use-cases/stores", () => ({ asUserGetAllStoresInfo: async () => undefined }));

const placeAt = (lat: number) => [{ position: { lat, lng: -0.5 } }];

async function open() {
  const { result } = renderHook(() => useStoresFinderScreenController({} as RouteHandle));
  await act(async () => {});
  const animateToRegion = jest.fn();
  result.current.map.current = { animateToRegion };
  const [onFix] = jest.mocked(followUserPosition).mock.lastCall as [(fix: Position) => void];
  return {
    lookFor: (town: string) => act(async () => void result.current._tryToGeocode(town)),
    findUser: () => act(() => onFix({ latitude: 39.47, longitude: -0.37 })),
    latitudes: () => animateToRegion.mock.calls.map(([{ latitude }]) => latitude),
  };
}

it("leaves the map at the place searched for last, whatever arrives late", async () => {
  const { lookFor, findUser, latitudes } = await open();
  let findFirst = () => {};
  jest
    .mocked(findPlaces)
    .mockReturnValueOnce(new Promise((resolve) => (findFirst = () => resolve(placeAt(38.99)))))
    .mockResolvedValueOnce(placeAt(38.97));
  for (const town of ["Xàtiva", "Gandia"]) await lookFor(town);
  await act(async () => findFirst());
  findUser();
  expect(latitudes()).toEqual([38.97]);
});

it("still moves the map to the user when the place searched for is unknown", async () => {
  const { lookFor, findUser, latitudes } = await open();
  jest.mocked(findPlaces).mockResolvedValueOnce([]);
  await lookFor("Nowhere");
  findUser();
  expect(latitudes()).toEqual([39.47]);
});
