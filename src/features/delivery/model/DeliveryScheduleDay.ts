export interface DeliveryScheduleSlot {
  id: string;
  /** "HH:MM - HH:MM" */
  hour: string;
  /** "AVAILABLE" and "BOOKING" can be chosen; whatever else is not "FULL" is closed. */
  status: "AVAILABLE" | "BOOKING" | "FULL" | (string & {});
}

/** One day on which the online store delivers in a zone. */
export interface DeliveryScheduleDay {
  day: string;
  slots: DeliveryScheduleSlot[];
}
