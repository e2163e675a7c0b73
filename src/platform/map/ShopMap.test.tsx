import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { type ReactNode, type Ref, useImperativeHandle } from "react";
import { AppState, Text } from "react-native";
import type { MapRegion } from "./mapTypes";
import { ShopMap } from "./ShopMap";

type MapProps = { ref: Ref<unknown>; onRegionChangeComplete: (region: MapRegion) => void; children: ReactNode };

/** Apple's map, whose camera has a position but no zoom level. */
function MockMap({ ref, onRegionChangeComplete, children }: MapProps) {
  useImperativeHandle(ref, () => ({ animateToRegion: onRegionChangeComplete, animateCamera() {} }));
  return children;
}
jest.mock("react-native-maps", () => ({ __esModule: true, default: MockMap }));

const mapOf = (...longitudes: number[]) => (
  <ShopMap
    initialRegion={{ latitude: 39.47, longitude: -0.37, latitudeDelta: 1, longitudeDelta: 1 }}
    items={longitudes}
    accessor={(longitude) => [longitude, 39.47]}
    clusterRadius={30}
    minZoom={1}
    renderItem={(longitude) => <Text key={longitude}>{longitude}</Text>}
    renderCluster={({ pointCount }, onPress) => (
      <Text key="cluster" onPress={onPress}>
        {pointCount}
      </Text>
    )}
  >
    <Text>You</Text>
  </ShopMap>
);

it("zooms in on a pressed cluster until its items stand apart", () => {
  render(mapOf(-0.37, -0.375));
  fireEvent.press(screen.getByText("2"));
  expect(screen.getAllByText(/^-0\.37/)).toHaveLength(2);
});

it("puts new markers behind those that stay, as Android's map loses what it has to move", () => {
  render(mapOf(-0.2, -0.4));
  screen.rerender(mapOf(-0.6, -0.4));
  screen.rerender(mapOf(-0.2, -0.6, -0.4));
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual([-0.4, "You", -0.6, -0.2]);
});

it("waits with markers until the app is in front, as Android's map forgets those that come before", () => {
  const listen = jest.spyOn(AppState, "addEventListener");
  AppState.currentState = "background";
  render(mapOf(-0.2));
  expect(screen.queryByText("You")).toBeNull();

  AppState.currentState = "active";
  act(() => listen.mock.lastCall?.[1]("active"));
  screen.getByText("You");
});
