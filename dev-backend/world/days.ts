import dayjs from "dayjs";

/** The day so many days from today, at midnight. */
export const dayFromToday = (days: number) => dayjs().startOf("day").add(days, "day");

/** The day so many days from today as text: "2027-01-31", or in the pattern given. */
export const dayText = (days: number, pattern = "YYYY-MM-DD") => dayFromToday(days).format(pattern);

/** The first day of the month so many months from this one. */
export const monthFromNow = (months: number) => dayjs().startOf("month").add(months, "month");
