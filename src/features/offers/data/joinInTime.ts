import { SIDE_SERVICE_MS, within } from "#/core/model/within";
import type { CouponEntity } from "../model/CouponEntity";

type Offers = Record<string, CouponEntity>;

/** The offers that the member has now, each as it was last joined with the online store's; the store's own stay. */
const joinWithLast = (alone: Offers, last: Offers): Offers => ({
  ...Object.fromEntries(Object.entries(alone).map(([code, offer]) => [code, last[code] ?? offer])),
  ...Object.fromEntries(Object.entries(last).filter(([, { isOfflineAvailable }]) => !isOfflineAvailable)),
});

/**
 * Gives the member's offers, joined with what the online store knows of them, or `alone` if the store fails. While the
 * store is slow, what it last said about the `held` ones is used. The joined offers replace those when they come,
 * unless newer ones were loaded meanwhile.
 */
export async function joinInTime(
  alone: Offers,
  joining: Promise<Offers>,
  held: () => Offers,
  show: (joined: Offers) => void,
) {
  const joined = joining.catch(() => alone);
  const inTime = await within(SIDE_SERVICE_MS, joined);
  if (inTime) return inTime;
  const first = joinWithLast(alone, held());
  joined.then((late) => held() === first && show(late));
  return first;
}
