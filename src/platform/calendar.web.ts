import type { CalendarEvent } from "./calendar";

const escaped = (text: string) => text.replace(/[\\;,]/g, "\\$&").replaceAll("\n", "\\n");

/** "2027-01-31T09:00:00.000Z" becomes "20270131T090000Z". */
const moment = (date: string) => new Date(date).toISOString().replace(/[-:]|\.\d+/g, "");

export const requestCalendarPermission = async (): Promise<boolean> => true;

/** Hands the event over as a file, which the device's calendar opens. */
export const openNewEvent = async ({ title, location, notes, startDate, endDate }: CalendarEvent): Promise<void> => {
  const lines = [
    "BEGIN:VCALENDAR",
    "VERSION:2.0",
    "PRODID:-//Ruvizi//ES",
    "BEGIN:VEVENT",
    `UID:${crypto.randomUUID()}`,
    `DTSTAMP:${moment(new Date().toISOString())}`,
    `DTSTART:${moment(startDate)}`,
    `DTEND:${moment(endDate)}`,
    `SUMMARY:${escaped(title)}`,
    `LOCATION:${escaped(location)}`,
    `DESCRIPTION:${escaped(notes)}`,
    "END:VEVENT",
    "END:VCALENDAR",
  ];
  const address = URL.createObjectURL(new Blob([lines.join("\r\n")], { type: "text/calendar" }));
  Object.assign(document.createElement("a"), { href: address, download: "ruvizi.ics" }).click();
  URL.revokeObjectURL(address);
};
