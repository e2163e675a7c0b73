import { type Dayjs, dayjs } from "./dayjs";

/**
 * The time left until the date, negative once it has passed. The store marks its local clock times as UTC, so the
 * local clock is read as UTC too.
 */
export const timeLeft = (date: Dayjs | Date | string | number) => dayjs.duration(dayjs(date).diff(dayjs().utc(true)));

export type Duration = ReturnType<typeof timeLeft>;
