import type { BookingEntity } from "#/features/delivery/model/BookingEntity";

export type BookingCountdownPort = {
  start(booking: BookingEntity): void;
  stop(): void;
};

/** Runs while the state holds a booking; its clock and its renewal prompt belong to the delivery feature. */
export let bookingCountdownPort: BookingCountdownPort = { start() {}, stop() {} };

export function fillBookingCountdownPort(port: BookingCountdownPort) {
  bookingCountdownPort = port;
}
