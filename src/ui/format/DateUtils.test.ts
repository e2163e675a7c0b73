import { dayjs } from "#/core/model/dayjs";
import { DateUtils } from "./DateUtils";

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  dayjs.locale("es");
});

it.each([
  ["2027-03-01T10:00:00", true],
  ["2027-03-01T09:59:59", false],
  ["2027-03-05T00:00:00.900", true],
  ["2027-03-05T00:00:01", false],
])("%s between 1 March at ten and the first second of 5 March: %s", (date, expected) => {
  expect(DateUtils.checkIfDateAreBetweenTwoDates(date, "2027-03-01T10:00:00", "2027-03-05")).toBe(expected);
});

it("names the previous month correctly on the 31st, in the current language", () => {
  jest.useFakeTimers({ now: new Date(2027, 2, 31) });
  expect([DateUtils.getPreviousMountFormatted(), DateUtils.getCurrentMountFormatted()]).toEqual(["febrero", "marzo"]);
  dayjs.locale("ca");
  expect(DateUtils.getCurrentMountFormatted()).toBe("març");
});

it("reads the store's times as local ones, although they are marked as UTC", () => {
  jest.useFakeTimers({ now: new Date("2027-06-18T08:00:00Z") });
  jest.spyOn(Date.prototype, "getTimezoneOffset").mockReturnValue(-120);
  expect(DateUtils.calculateDateDifByNow("2027-06-18T10:15:00Z").asMinutes()).toBe(15);
  expect(DateUtils.calculateDateDifByNow("2027-06-18T09:30:00Z").asMinutes()).toBe(-30);
});
