import debounce from "es-toolkit/compat/debounce";
import { createLatestRequest } from "#/core/model/createLatestRequest";
import type { StreetEntity } from "../../model/GeoEntities";

type Find = (text: string) => Promise<StreetEntity[]>;

/**
 * Searches while the member types. A failure counts as nothing found. An answer is dropped if a later search has begun,
 * or the search was given up.
 */
export function createStreetSearch(find: Find, onFound: (streets: StreetEntity[]) => void) {
  const latest = createLatestRequest();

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
