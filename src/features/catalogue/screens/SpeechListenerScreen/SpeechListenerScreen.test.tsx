import { act, fireEvent, screen } from "@testing-library/react-native";
import { goBack, goBackAtOnce, isRouteActive, navigate } from "#/core/navigation/navigationRef";
import { onSpeechResults, requestRecordPermission } from "#/platform/speech";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { SpeechToTextButton } from "../../components/SearchFieldButtons";
import { SpeechListenerScreen } from "./SpeechListenerScreen";

jest.mock("#/platform/speech", () => ({
  isSpeechAvailable: async () => true,
  requestRecordPermission: jest.fn(),
  onSpeechResults: jest.fn(() => () => {}),
  startSpeech: jest.fn(async () => {}),
  stopSpeech: jest.fn(async () => {}),
}));

const Search = () => <SpeechToTextButton onChangeText={() => {}} />;
const Home = () => null;

describe("the search by voice", () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  function listen() {
    const onSearchText = jest.fn();
    renderRoutes({ Search, SpeechListenerScreen });
    act(() => navigate("SpeechListenerScreen", { onSearchText }));
    const hear = (...texts: string[]) => act(() => jest.mocked(onSpeechResults).mock.lastCall?.[0](texts));
    const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
    return { onSearchText, hear, wait };
  }

  it("returns what was understood last, once nobody speaks any more", () => {
    const { onSearchText, hear, wait } = listen();
    hear("leche");
    wait(1400);
    hear("leche entera", "lecho entero");
    screen.getByText("leche entera");
    wait(1400);
    expect(onSearchText).not.toHaveBeenCalled();
    wait(100);
    expect(onSearchText.mock.calls).toEqual([["leche entera"]]);
    expect(isRouteActive("Search")).toBe(true);
  });

  it("returns nothing after it was closed", () => {
    const { onSearchText, hear, wait } = listen();
    hear("leche");
    act(() => goBack());
    wait(2000);
    expect(onSearchText).not.toHaveBeenCalled();
  });

  it.each([
    ["opens when the microphone is allowed", false, "SpeechListenerScreen"],
    ["stays closed when the search has been left meanwhile", true, "Home"],
  ])("%s", async (_, leaves, shown) => {
    let allow = (_answer: "granted") => {};
    jest.mocked(requestRecordPermission).mockReturnValue(new Promise((resolve) => (allow = resolve)));
    renderRoutes({ Home, SearchProductsScreen: Search, SpeechListenerScreen });
    act(() => navigate("SearchProductsScreen"));
    fireEvent.press(screen.getByRole("button", { name: "Buscar por voz" }));
    await act(async () => {});
    if (leaves) act(() => void goBackAtOnce());
    await act(async () => allow("granted"));
    expect(isRouteActive(shown)).toBe(true);
  });
});
