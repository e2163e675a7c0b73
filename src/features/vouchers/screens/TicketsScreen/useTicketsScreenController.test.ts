import { renderHook, waitFor } from "@testing-library/react-native";
import { startSession } from "#/core/requests/testing/startSession";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import type { TicketsFilter } from "../../model/Ticket";
import { useTicketsScreenController } from "./useTicketsScreenController";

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
});
