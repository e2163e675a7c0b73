import type { Id } from "#/core/model/Id";
import type { ETolCardMethod } from "./ETolCardMethod";

/** A card kept at the online store. */
export interface TolUserCard {
  /** The online store's reference; never shown. */
  id: Id;
  method: ETolCardMethod;
  /** The brand. */
  type: string;
  /** As far as the online store shows it. */
  number: string;
  expMonth: Id;
  expYear: Id;
}
