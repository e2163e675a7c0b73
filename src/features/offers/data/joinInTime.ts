import { SIDE_SERVICE_MS, within } from "#/core/model/within";
import type { CouponEntity } from "../model/CouponEntity";

type Offers = Record<string, CouponEntity>;

/**
 * Gives the member's offers joined with what the online store knows of them, or `alone` where it fails. While the store is
 * slow, the `held` ones go on standing, or those alone where there are none. The joined ones take their place when they
 * come, unless newer ones stand there.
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
  const known = held();
  const first = Object.keys(known).length ? known : alone;
  joined.then((late) => held() === first && show(late));
  return first;
}
