import { useState } from "react";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { closeEverywhere, navigate } from "#/core/navigation/navigationRef";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { animateNextLayout } from "#/ui/layout/animateNextLayout";
import { useLoad } from "#/ui/layout/useLoad";
import { useTurn } from "#/ui/layout/useTurn";
import type { TicketsFilter } from "../../model/Ticket";
import { getActualFilter, groupByYear, type TicketMonthEntry } from "../../services/groupTickets";
import { TicketsService } from "../../services/TicketsService";

const service = TicketsService.getInstance();

export function useTicketsScreenController(filter?: TicketsFilter) {
  /** As good as the member's name for the receipts' service: it is gone with the screen. */
  const [nmtPass, setNmtPass] = useState("");
  /** The open month, if any. */
  const [activeSections, setActiveSections] = useState<string[]>([]);

  async function encryptPass() {
    const pass = nmtPass || (await service.getPass());
    if (!pass) throw new Error("The receipts' service gave no pass");
    const actualFilter = getActualFilter(filter);
    const { Tickets } = await service.getTickets(pass, actualFilter);
    const tickets = groupByYear(Tickets, actualFilter);
    setNmtPass(pass);
    return tickets;
  }

  // The filter screen comes back with a new filter, equal or not.
  const { answer, isLoading } = useLoad(encryptPass, useTurn(filter), (reason) =>
    // The filter screen may be in front again, and stays.
    DialogUtils.showGeneralConnectionErrorModal(reason, undefined, () =>
      closeEverywhere([EScreenConstants.TICKETS_SCREEN]),
    ),
  );

  return {
    tickets: answer ?? [],
    nmtPass,
    activeSections,
    loading: isLoading,
    error: answer === undefined,

    onSelectRow({ id }: TicketMonthEntry) {
      animateNextLayout("easeInEaseOut");
      setActiveSections(activeSections.includes(id) ? [] : [id]);
    },

    onSearch() {
      // Whoever has searched for the wrong thing does not wait for its end.
      if (nmtPass) navigate(EScreenConstants.TICKETS_FILTER_SCREEN, { filter });
    },
  };
}
