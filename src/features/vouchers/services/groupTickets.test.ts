/*
 * Checks the grouping of receipts into years and months, and the range used when a filter leaves
 * its ends open.
 */
import { dayjs } from "#/core/model/dayjs";
import { getActualFilter, groupByYear } from "./groupTickets";

const sold = (Id: number, day: string) => ({
  Id,
  SaleTimestamp: dayjs(day).toISOString(),
  StoreFormat: "Ruvizi",
  TotalPrice: 1,
  Currency: "€",
});

it("groups receipts by year and month, the newest first, with the months that have none", () => {
  const range = { dateMin: dayjs("2026-11-20"), dateMax: dayjs("2027-01-31T23:59:59") };
  // The first two lie close to the month's ends, where the stored UTC time can fall into a
  // neighbouring month; grouping must go by local time. The fourth is older than the range, so no
  // month takes it up.
  const tickets = [
    sold(1, "2027-01-31T23:30"),
    sold(2, "2027-01-01T00:10"),
    sold(3, "2026-11-21"),
    sold(4, "2026-10-02"),
  ];
  const years = groupByYear(tickets, range).map(({ title, data }) => [
    title,
    data.map((month) => [month.id, month.title, month.data.map(({ Id }) => Id)]),
  ]);
  expect(years).toEqual([
    [2027, [["2027_01", "Enero", [1, 2]]]],
    [
      2026,
      [
        ["2026_12", "Diciembre", []],
        ["2026_11", "Noviembre", [3]],
      ],
    ],
  ]);
  expect(groupByYear([], range)).toEqual([]);
});

it("looks back 90 days, and no further than the filter says", () => {
  const { dateMin, dateMax } = getActualFilter();
  // The start is computed just before the end, so the gap may be slightly over 90 days; diff cuts
  // off the fraction.
  expect(dateMax.diff(dateMin, "day")).toBe(90);
  const first = dayjs().subtract(3, "day");
  expect(getActualFilter({ dateMin: first, criteria: "pan" })).toMatchObject({ dateMin: first, criteria: "pan" });
});
