import { Platform } from "react-native";
import { findPlaces } from "./location";

const mockGeocoder = { find: async () => [{ latitude: 38.99, longitude: -0.52, city: "Xàtiva" }] };
jest.mock("expo", () => ({ requireOptionalNativeModule: () => mockGeocoder }));
jest.mock("expo-location", () => ({
  geocodeAsync: async () => {
    throw new Error("Not authorized to use location services");
  },
}));

it("finds a town on an Android phone that does not tell its own position", async () => {
  jest.replaceProperty(Platform, "OS", "android");
  expect(await findPlaces("Xàtiva")).toEqual([
    expect.objectContaining({ position: { lat: 38.99, lng: -0.52 }, locality: "Xàtiva" }),
  ]);
});
