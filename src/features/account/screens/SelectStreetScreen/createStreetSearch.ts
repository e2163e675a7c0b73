import debounce from "es-toolkit/compat/debounce";
import { createLatest } from "#/core/model/createLatest";
import type { StreetEntity } from "../../model/GeoEntities";

type Find = (text: string) => Promise<StreetEntity[]>;

/**
 * Searches while the member types. Nothing found and a failure are one. An answer is dropped when a later search has
 * begun meanwhile, or when the search was given up.
 */
export function createStreetSearch(find: Find, onFound: (streets: StreetEntity[]) => void) {
  const latest = createLatest();

  const search = debounce(
    async (text: string) => {
      const isLatest = latest.ask();
      const streets = await find(text).catch(() => []);
      if (isLatest()) onFound(streets);
    },
    500,
    { maxWait: 3000 },
  );

  return {
    search,
    giveUp() {
      latest.ask();
      search.cancel();
    },
  };
}
