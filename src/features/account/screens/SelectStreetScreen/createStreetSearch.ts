import debounce from "es-toolkit/compat/debounce";
import type { StreetEntity } from "../../model/GeoEntities";

type Find = (text: string) => Promise<StreetEntity[]>;

/**
 * Searches while the member types. Nothing found and a failure are one. An answer is dropped when a later search has
 * begun meanwhile, or when the search was given up.
 */
export function createStreetSearch(find: Find, onFound: (streets: StreetEntity[]) => void) {
  let latest = 0;

  const search = debounce(
    async (text: string) => {
      latest += 1;
      const own = latest;
      const streets = await find(text).catch(() => []);
      if (own === latest) onFound(streets);
    },
    500,
    { maxWait: 3000 },
  );

  return {
    search,
    giveUp() {
      latest += 1;
      search.cancel();
    },
  };
}
