import { renderHook, waitFor } from "@testing-library/react-native";
import { navigate } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import type { TicketsFilter } from "../../model/Ticket";
import { useTicketsScreenController } from "./useTicketsScreenController";

jest.mock("#/core/navigation/navigationRef", () => ({ navigate: jest.fn() }));

describe("the receipts", () => {
  const backend = useDevBackend();

  it("never show under a new filter as the last one found them", async () => {
    await startSession(backend);
    const drawn: [TicketsFilter, number][] = [];
    const { result, rerender } = renderHook(
      (filter: TicketsFilter) => {
        const screen = useTicketsScreenController(filter);
        if (!screen.loading) drawn.push([filter, screen.tickets.length]);
        return screen;
      },
      { initialProps: {} },
    );
    await waitFor(() => expect(result.current.loading).toBe(false));
    const nothing: TicketsFilter = { criteria: "xyz" };
    rerender(nothing);
    await waitFor(() => expect(result.current.loading).toBe(false));
    expect(drawn.filter(([filter]) => filter === nothing)).toEqual([[nothing, 0]]);
  });

  it("take another filter while they are loaded by the last one", async () => {
    await startSession(backend);
    const { result, rerender } = renderHook(useTicketsScreenController, { initialProps: {} });
    await waitFor(() => expect(result.current.loading).toBe(false));
    const filter = { criteria: "xyz" };
    rerender(filter);
    result.current.onSearch();
    expect(navigate).toHaveBeenCalledWith("TicketsFilterScreen", { filter });
    await waitFor(() => expect(result.current.loading).toBe(false));
  });
});
