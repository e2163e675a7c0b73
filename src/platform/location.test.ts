import { Platform } from "react-native";
import { findPlaces, findPlacesAt } from "./location";

const mockXativa = { latitude: 38.99, longitude: -0.52, city: "Xàtiva" };
const mockGeocoder = { find: async () => [mockXativa], findAt: async () => [mockXativa] };
jest.mock("expo", () => ({ requireOptionalNativeModule: () => mockGeocoder }));
jest.mock("expo-location", () => ({
  geocodeAsync: async () => {
    throw new Error("Not authorized to use location services");
  },
}));

it.each([
  ["a town on an Android phone that does not tell its own position", () => findPlaces("Xàtiva")],
  ["the town around a position without the library, which would hold up all else", () => findPlacesAt(mockXativa)],
])("finds %s", async (_, find) => {
  jest.replaceProperty(Platform, "OS", "android");
  expect(await find()).toEqual([expect.objectContaining({ position: { lat: 38.99, lng: -0.52 }, locality: "Xàtiva" })]);
});
