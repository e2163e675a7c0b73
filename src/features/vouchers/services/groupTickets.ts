import { type Dayjs, dayjs } from "#/core/model/dayjs";
import { StringUtils } from "#/ui/format/StringUtils";
import type { NmtTicket, TicketsFilter } from "../model/Ticket";

/** For how many days receipts are available. */
export const TICKETS_DAYS = 90;

export interface TicketMonthEntry {
  /** "2026_03" */
  id: string;
  title: string;
  data: NmtTicket[];
}

export interface TicketYearSection {
  id: string;
  title: number;
  /** The newest month first. */
  data: TicketMonthEntry[];
}

/** The filter with both ends of its range. */
export const getActualFilter = (filter?: TicketsFilter) => ({
  ...filter,
  dateMin: filter?.dateMin ?? dayjs().subtract(TICKETS_DAYS, "day"),
  dateMax: filter?.dateMax ?? dayjs(),
});

const idOfMonth = (day: Dayjs) => day.format("YYYY_MM");

/** All months of the range, those without receipts too; none at all without any receipt. */
export function groupByYear(tickets: NmtTicket[], { dateMin, dateMax }: { dateMin: Dayjs; dateMax: Dayjs }) {
  const years: TicketYearSection[] = [];
  if (tickets.length === 0) return years;
  for (let month = dateMax.startOf("month"); !month.isBefore(dateMin, "month"); month = month.subtract(1, "month")) {
    const id = idOfMonth(month);
    const year = month.year();
    if (years.at(-1)?.title !== year) years.push({ id: String(year), title: year, data: [] });
    years.at(-1)?.data.push({
      id,
      title: StringUtils.capitalizeFirstLetter(month.format("MMMM")),
      data: tickets.filter(({ SaleTimestamp }) => idOfMonth(dayjs(SaleTimestamp)) === id),
    });
  }
  return years;
}
