import { SIDE_SERVICE_MS, within } from "#/core/model/within";
import type { CouponEntity } from "../model/CouponEntity";

type Offers = Record<string, CouponEntity>;

/** What the member has now, each offer as it was joined last; the store's own stay. */
const joinWithLast = (alone: Offers, last: Offers): Offers => ({
  ...Object.fromEntries(Object.entries(alone).map(([code, offer]) => [code, last[code] ?? offer])),
  ...Object.fromEntries(Object.entries(last).filter(([, { isOfflineAvailable }]) => !isOfflineAvailable)),
});

/**
 * Gives the member's offers joined with what the online store knows of them, or `alone` where it fails. While the store is
 * slow, what it said of the `held` ones goes on counting. The joined ones take their place when they come, unless newer
 * ones stand there.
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
