import { useEffect, useEffectEvent, useState } from "react";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBack, navigate } from "#/core/navigation/navigationRef";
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

  const { answer, failure, isLoading, isRefreshing, reload } = useLoad(encryptPass, "", (reason) =>
    DialogUtils.showGeneralConnectionErrorModal(reason, undefined, goBack),
  );

  // The filter screen comes back with a new filter, equal or not.
  const turn = useTurn(filter);
  const loadFiltered = useEffectEvent(reload);
  useEffect(() => {
    if (turn) loadFiltered();
  }, [turn]);

  return {
    tickets: answer ?? [],
    nmtPass,
    activeSections,
    loading: isLoading || isRefreshing,
    error: answer === undefined || failure !== undefined,

    onSelectRow({ id }: TicketMonthEntry) {
      animateNextLayout("easeInEaseOut");
      setActiveSections(activeSections.includes(id) ? [] : [id]);
    },

    onSearch() {
      if (answer && failure === undefined) navigate(EScreenConstants.TICKETS_FILTER_SCREEN, { filter });
    },
  };
}
