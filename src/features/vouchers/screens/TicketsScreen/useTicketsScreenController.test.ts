/*
 * Checks how the receipts' controller behaves when its filter changes and when a search fails. The
 * first test runs the hook alone and records its renders; the second drives the real screens
 * against the development backend, holding back one answer to fix the order of events.
 */
import { act, renderHook, screen, userEvent, waitFor } from "@testing-library/react-native";
import { navigate } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { GeneralConnectionErrorModal } from "#/ui/modals/GeneralConnectionErrorModal";
import { openRoutes, renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import type { TicketsFilter } from "../../model/Ticket";
import { TicketsFilterScreen } from "../TicketsFilterScreen/TicketsFilterScreen";
import { TicketsScreen } from "./TicketsScreen";
import { useTicketsScreenController } from "./useTicketsScreenController";

describe("the receipts", () => {
  const backend = useDevBackend();

  it("never show the last filter's receipts under a new one", async () => {
    await startSession(backend);
    // Filled during rendering, because a stale list could be visible for a single render that
    // waiting for the end result would miss.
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
    // Filters are compared by identity. A render with the new filter but the old receipts would
    // add an entry with another count and fail here.
    expect(drawn.filter(([filter]) => filter === nothing)).toEqual([[nothing, 0]]);
  });

  it("leave the filter's screen open when loading them fails behind it", async () => {
    await startSession(backend);
    const user = userEvent.setup();
    renderRoutes({ HomeScreen: () => null, TicketsScreen, TicketsFilterScreen }, { GeneralConnectionErrorModal });
    act(() => navigate("TicketsScreen"));
    // The first search has to finish, since the search button does nothing until the controller
    // holds a pass.
    await screen.findByText("Tickets de los últimos 90 días");
    const { hasCome, letGo } = backend.holdNext("POST /api/tickets", { status: 500 });
    act(() => navigate("TicketsScreen", { filter: { criteria: "xyz" } }));
    // The failing request is now on its way but unanswered, so the filter screen opens before the
    // error arrives.
    await hasCome;
    await user.press(screen.getByRole("button", { name: "Buscar" }));
    letGo();
    await user.press(await screen.findByRole("button", { name: "OK" }));
    // Confirming the error removes the receipts' screen from underneath and leaves the filter in
    // front.
    await waitFor(() => expect(openRoutes()).toEqual(["HomeScreen", "TicketsFilterScreen"]));
    await user.press(screen.getByRole("button", { name: "Aplicar búsqueda" }));
    // Applying the filter must bring the receipts back although their screen was closed.
    expect(openRoutes()).toEqual(["HomeScreen", "TicketsScreen"]);
  });
});
