import { createCarts } from "./carts.ts";
import { createCoupons } from "./coupons.ts";
import { createDelivery } from "./delivery.ts";
import { createFavourites } from "./favourites.ts";
import { createIdentity } from "./identity.ts";
import { createLists } from "./lists.ts";
import { createMembers } from "./members.ts";
import { createNotifications } from "./notifications.ts";
import { createOrders } from "./orders.ts";
import { createReceipts } from "./receipts.ts";
import { createRemoteConfig } from "./remoteConfig.ts";
import { createTurns } from "./turns.ts";
import { createVouchers } from "./vouchers.ts";

export type World = ReturnType<typeof createWorld>;

/** Everything that calls can change, in its state at the start and after a reset. */
export function createWorld() {
  const members = createMembers();
  const delivery = createDelivery(members);
  return {
    members,
    identity: createIdentity(),
    remoteConfig: createRemoteConfig(),
    vouchers: createVouchers(members),
    coupons: createCoupons(members),
    favourites: createFavourites(members),
    receipts: createReceipts(members),
    notifications: createNotifications(members),
    turns: createTurns(),
    delivery,
    carts: createCarts(members),
    orders: createOrders(members, delivery),
    lists: createLists(members),
  };
}
