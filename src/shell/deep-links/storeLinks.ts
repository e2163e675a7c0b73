import { openCategory, openGroupByCode, openLanding, openProduct } from "#/features/catalogue/services/openCatalogue";
import { BuildConfig } from "#/platform/buildConfig";
import { getLastUrlCode, isLinkTo, removeHTTPS, removeInitialAndFinalBar } from "./linkText";

/** The pieces of a path of the online store, such as "es", "p", a name and a code; none when the link is not for it. */
function storePath(link: string) {
  const host = BuildConfig.DEEP_LINKING_HOST_TOL;
  const [address] = link.split("?");
  if (!isLinkTo(host, address)) return [];
  return removeInitialAndFinalBar(removeHTTPS(address).replace(host, "")).split("/");
}

/** A link that leads nowhere opens nothing, and says nothing. */
const quietly = { onFailure: () => {} };

export async function deepLinkingProduct(link: string) {
  const [, , nameOrCode, code = nameOrCode] = storePath(link);
  if (code) await openProduct(code, { ...quietly, fromHome: true });
}

export async function deepLinkingCategory(link: string) {
  const [, , , category] = storePath(link);
  if (category) await openCategory(category, { ...quietly, fromHome: true });
}

export function deepLinkingGroup(link: string) {
  const group = getLastUrlCode(link.toLowerCase());
  if (group) openGroupByCode(group);
}

export async function deepLinkingLanding(link: string) {
  const landing = getLastUrlCode(link.toLowerCase());
  if (landing) await openLanding(landing, quietly);
}
