import { act, fireEvent, render, screen } from "@testing-library/react-native";
import type { SearchRecommendation } from "../model/SearchRecommendation";
import { TOLProductsService } from "../services/TOLProductsService";
import { SearchSuggestionsList } from "./SearchSuggestionsList";

describe("the suggested searches", () => {
  const answers: Record<string, (found: SearchRecommendation[]) => void> = {};
  const ask = jest.spyOn(TOLProductsService.getInstance(), "getSearchRecommendations");
  const onPressItem = jest.fn();

  beforeEach(() => {
    jest.useFakeTimers();
    ask.mockReset().mockImplementation(
      (text) =>
        new Promise((resolve) => {
          answers[text] = resolve;
        }),
    );
  });
  afterEach(() => jest.useRealTimers());

  const list = (text: string) => <SearchSuggestionsList searchValue={text} onPressItem={onPressItem} />;
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  const answer = (text: string) => act(async () => answers[text]([{ tag: `${text} fresca`, query: text }]));

  it("are never replaced by a late answer for an older text", async () => {
    render(list("lec"));
    wait(500);
    screen.rerender(list("leche"));
    wait(500);
    await answer("leche");
    await answer("lec");
    expect(screen.queryByText("lec fresca")).toBeNull();
    fireEvent.press(screen.getByText("leche fresca"));
    expect(onPressItem).toHaveBeenCalledWith({ tag: "leche fresca", query: "leche" });
  });

  it("are asked for once a second while somebody keeps typing", async () => {
    render(list(""));
    for (let length = 1; length <= 10; length++) {
      wait(200);
      screen.rerender(list("leche entera".slice(0, length)));
    }
    wait(500);
    expect(ask.mock.calls.length).toBeLessThanOrEqual(3);
    expect(ask).toHaveBeenLastCalledWith("leche ente");
  });
});
