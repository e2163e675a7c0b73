import { useState } from "react";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { closeEverywhere, navigate } from "#/core/navigation/navigationRef";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { animateNextLayout } from "#/ui/layout/animateNextLayout";
import { useChangeCount } from "#/ui/layout/useChangeCount";
import { useLoad } from "#/ui/layout/useLoad";
import type { TicketsFilter } from "../../model/Ticket";
import { getActualFilter, groupByYear, type TicketMonthEntry } from "../../services/groupTickets";
import { TicketsService } from "../../services/TicketsService";

const service = TicketsService.getInstance();

export function useTicketsScreenController(filter?: TicketsFilter) {
  /** Whoever has the pass can read the member's receipts, so it is kept no longer than the screen. */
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

  // Each return from the filter screen searches again, even with an equal filter.
  const { answer, isLoading } = useLoad(encryptPass, useChangeCount(filter), (reason) =>
    // Closes this screen only: the filter screen may be in front again.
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
      // Also while a search is under way: nobody has to wait for the end of a wrong one.
      if (nmtPass) navigate(EScreenConstants.TICKETS_FILTER_SCREEN, { filter });
    },
  };
}
