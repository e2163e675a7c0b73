import { act, renderHook } from "@testing-library/react-native";
import type { RouteHandle } from "#/core/navigation/RootParamList";
import { findPlaces, type Position } from "#/platform/location";
import { followUserPosition } from "../../services/followUserPosition";
import { useStoresFinderScreenController } from "./useStoresFinderScreenController";

jest.mock("#/platform/location");
jest.mock("../../services/followUserPosition");
jest.mock("../../use-cases/stores", () => ({ asUserGetAllStoresInfo: async () => undefined }));

it("leaves the map at the place looked for last, whatever comes late", async () => {
  const { result } = renderHook(() => useStoresFinderScreenController({} as RouteHandle));
  await act(async () => {});
  const animateToRegion = jest.fn();
  result.current.map.current = { animateToRegion };
  const placeAt = (lat: number) => [{ position: { lat, lng: -0.5 } }];
  let findFirst = () => {};
  jest
    .mocked(findPlaces)
    .mockReturnValueOnce(new Promise((resolve) => (findFirst = () => resolve(placeAt(38.99)))))
    .mockResolvedValueOnce(placeAt(38.97));

  for (const town of ["Xàtiva", "Gandia"]) await act(async () => void result.current._tryToGeocode(town));
  await act(async () => findFirst());
  const [[onFix]] = jest.mocked(followUserPosition).mock.calls as [[(fix: Position) => void]];
  act(() => onFix({ latitude: 39.47, longitude: -0.37 }));
  expect(animateToRegion.mock.calls).toEqual([[expect.objectContaining({ latitude: 38.97 })]]);
});
