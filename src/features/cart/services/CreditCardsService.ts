import type { Id } from "#/core/model/Id";
import { TaskTolDeleteUserCard } from "../api/paymentCalls";

/** The cards that the member keeps at the online store. */
const service = {
  async removeCard(cardId: Id) {
    await new TaskTolDeleteUserCard(cardId).executeAsPromise();
  },
};

export const CreditCardsService = { getInstance: () => service };
