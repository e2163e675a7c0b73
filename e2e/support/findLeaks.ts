import type { Backend } from "../../dev-backend/createBackend";
import { digestOf, PASSWORD } from "../../dev-backend/world/members";

/** All passwords of the journeys, the wrong ones too, begin like this. */
const PASSWORDS = /Compra202\d|Mercat202\d/;
const TOKENS = /(access|refresh|daily|panel)X\d+X/;

/** Secrets that the app has sent to services which must not get them. */
export function findLeaks({ calls, world }: Backend) {
  const members = world.members.flatMap(({ document, email, mobile, surname1 }) => [document, email, mobile, surname1]);
  const secrets = new RegExp(`${PASSWORDS.source}|${digestOf(PASSWORD)}|refreshX`);
  const personal = new RegExp(`${members.join("|")}|${TOKENS.source}`);
  return calls.flatMap(({ service, path, query, body }) => {
    const address = `${path}?${decodeURIComponent(String(query))}`;
    const isOutside = service === "outside";
    const isLeak =
      PASSWORDS.test(address) ||
      (isOutside && secrets.test(address + body)) ||
      // The chain's personalisation service knows its members.
      (isOutside && !path.startsWith("/rest/events/") && personal.test(body));
    return isLeak ? [`${service}${address} ${body}`] : [];
  });
}
