import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import type { Id } from "#/core/model/Id";
import { isUserLogged } from "#/core/state/isUserLogged";
import { bookingRepository } from "#/features/delivery/data/bookingRepository";
import type { DeliveryScheduleDay, DeliveryScheduleSlot } from "#/features/delivery/model/DeliverySchedule";
import { asUserGetDeliverySchedules } from "#/features/delivery/use-cases/deliverySlots";
import { userOrdersRepository } from "#/features/orders/data/userOrdersRepository";
import type { OrderEntity } from "#/features/orders/model/OrderEntity";
import { TOLMyShoppingsService } from "#/features/orders/services/TOLMyShoppingsService";

export type DaySlot = [day: DeliveryScheduleDay, slot: DeliveryScheduleSlot];

/** The first free slot of the next days in a zone, if there is one. */
export async function asUserGetNextDeliverySchedule(
  shippingZoneId: Id,
  repositories = { deliverySchedulesRepository: bookingRepository },
): Promise<DaySlot | undefined> {
  const days = await asUserGetDeliverySchedules({ shippingZoneId }, repositories);
  for (const day of days) {
    const slot = day.slots.find(({ status }) => status === "AVAILABLE");
    if (slot) return [day, slot];
  }
}

/** The placed order that still takes products: of the given ones, or else of those to come. Rejects without one. */
export async function asUserGetLastEditableOrder(
  orders?: OrderEntity[],
  repositories = { userOrdersRepository },
): Promise<OrderEntity> {
  if (!isUserLogged()) return Promise.reject();
  const candidates = orders ?? (await repositories.userOrdersRepository.getLastEditableOrders()).data;
  const found = candidates.find(({ order }) => order.userCanAddProductsInThisOrder);
  if (!found) throw EServiceErrorCodes.NO_DATA;
  await TOLMyShoppingsService.getInstance().checkIfCanAddItemsInOrder(found.order.id);
  return found;
}
