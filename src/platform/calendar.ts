import { requestCalendarPermissions } from "expo-calendar";
import { createEventInCalendarAsync, requestCalendarPermissionsAsync } from "expo-calendar/legacy";
import { Platform } from "react-native";

export type CalendarEvent = {
  title: string;
  location: string;
  notes: string;
  /** ISO 8601 */
  startDate: string;
  endDate: string;
};

/** iOS lets the app add events without reading others; Android grants both or neither. */
export const requestCalendarPermission = async (): Promise<boolean> => {
  const { granted } = await (Platform.OS === "ios"
    ? requestCalendarPermissions(true)
    : requestCalendarPermissionsAsync());
  return granted;
};

/** Opens the system's own form for a new event and waits until it is closed. */
export const openNewEvent = async ({ startDate, endDate, ...event }: CalendarEvent): Promise<void> => {
  await createEventInCalendarAsync({
    ...event,
    startDate: new Date(startDate),
    endDate: new Date(endDate),
    allDay: false,
  });
};
