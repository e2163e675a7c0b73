import { type Dayjs, dayjs } from "#/core/model/dayjs";
import { timeLeft } from "#/core/model/timeLeft";

/** A point in time, or a text that tells one. */
type Moment = Date | Dayjs | string | number;

/** Questions about dates; month names come in the app's language. */
const dateUtils = {
  /** Both ends belong to the range; fractions of a second do not count. */
  checkIfDateAreBetweenTwoDates(date: Moment, start: Moment, end: Moment) {
    const [at, from, to] = [date, start, end].map((moment) => dayjs(moment).unix());
    return from <= at && at <= to;
  },

  getPreviousMountFormatted: () => dayjs().subtract(1, "month").format("MMMM"),

  getCurrentMountFormatted: () => dayjs().format("MMMM"),

  calculateDateDifByNow: timeLeft,
};

export const DateUtils = { ...dateUtils, getInstance: () => dateUtils };
