import { act, render, screen } from "@testing-library/react-native";
import { Image } from "expo-image";
import { ActivityIndicator } from "react-native";
import { AppImages } from "#/ui/theme/AppImages";
import { OBImage } from "./OBImage";

const picture = () => screen.UNSAFE_getByType(Image).props;
const hasSpinner = () => screen.UNSAFE_queryAllByType(ActivityIndicator).length > 0;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it("shows a spinner when a picture takes long, and the logo when it fails", () => {
  render(<OBImage source={{ uri: "https://shop.example/1.png" }} />);
  expect(hasSpinner()).toBe(false);
  act(() => jest.advanceTimersByTime(200));
  expect(hasSpinner()).toBe(true);

  act(() => picture().onError());
  expect(hasSpinner()).toBe(false);
  expect(picture().source).toBe(AppImages.IC_RUVIZI_MEDIUM_WHITE_BLACK);
});

it("shows the logo at once for an empty address, which neither loads nor fails", () => {
  render(<OBImage source={{ uri: "" }} />);
  expect(picture().source).toBe(AppImages.IC_RUVIZI_MEDIUM_WHITE_BLACK);
});

it("keeps its first picture", () => {
  const first = { uri: "https://shop.example/1.png" };
  const { rerender } = render(<OBImage source={first} />);
  rerender(<OBImage source={{ uri: "https://shop.example/2.png" }} />);
  expect(picture().source).toBe(first);
});
