import { render } from "@testing-library/react-native";
import { AppWebView } from "./AppWebView";

const mockClear = jest.fn(async () => {});
jest.mock("expo", () => ({ requireOptionalNativeModule: () => ({ clear: mockClear }) }));

it("leaves nothing that a private page has stored to the next one, even if the app was closed with it open", () => {
  const { unmount } = render(<AppWebView incognito source={{ uri: "https://chat.example" }} />);
  expect(mockClear).toHaveBeenCalledTimes(1);
  unmount();
  expect(mockClear).toHaveBeenCalledTimes(2);
});
