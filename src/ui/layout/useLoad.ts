import { useEffect, useEffectEvent, useRef, useState } from "react";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";

type Key = string | number;

/** Counts questions, so that only the answer to the latest one is heard. */
export function useLatest() {
  const turn = useRef(0);
  return {
    ask() {
      turn.current += 1;
      const own = turn.current;
      return () => own === turn.current;
    },
  };
}

/**
 * Loads what a screen shows: when it opens, when `key` changes, and when `reload` is called. An answer that comes after a
 * newer question is dropped; a reload that fails keeps the answer that stands.
 *
 *     const { answer, isLoading, isRefreshing, reload } = useLoad(() => getOrder(id), id);
 */
export function useLoad<Answer>(
  load: () => Promise<Answer>,
  key: Key = "",
  /** Hears why the latest load failed, to tell it; silent about a member who has left. */
  onFailure?: (failure: unknown) => void,
  /** What the screen shows stands in the state already: it is loaded only when `reload` is called. */
  isHeld = false,
) {
  const [held, setHeld] = useState<{ key: Key; answer?: Answer; failure?: unknown; isDone?: boolean }>({ key });
  const [isRefreshing, setIsRefreshing] = useState(false);
  const latest = useLatest();

  async function run(isPulled: boolean) {
    const isLatest = latest.ask();
    setIsRefreshing(isPulled);
    try {
      const answer = await load();
      if (isLatest()) setHeld({ key, answer, isDone: true });
    } catch (failure) {
      if (isLatest()) {
        setHeld((last) => ({ ...(last.key === key && last), key, failure, isDone: true }));
        if (failure !== EServiceErrorCodes.MEMBER_HAS_LEFT) onFailure?.(failure);
      }
    }
    if (isLatest()) setIsRefreshing(false);
  }
  const open = useEffectEvent(() => {
    if (isHeld) setIsRefreshing(false);
    else run(false);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new key asks anew
  useEffect(() => {
    open();
    return () => void latest.ask();
  }, [key]);

  const { answer, failure, isDone } =
    held.key === key ? held : { answer: undefined, failure: undefined, isDone: false };
  return {
    answer,
    /** Why the last load failed, until one succeeds. */
    failure,
    /** Neither an answer nor a failure has come yet. */
    isLoading: !isDone && !isHeld,
    /** For the control of a pulled list. */
    isRefreshing,
    reload: () => run(true),
  };
}

/** One page of a list, and whether more follow. */
export type Page<Item> = { items: Item[]; hasMore: boolean };

/**
 * Loads a list page by page. `loadPage` is told how many entries stand already. A page that fails keeps what stands and
 * is asked for again by the next `loadNext`, which a list calls when its end comes near.
 *
 *     const { items, isLoading, isLoadingNext, failure, loadNext, reload } = usePages((offset) => findOrders(offset));
 */
export function usePages<Item>(
  loadPage: (offset: number) => Promise<Page<Item>>,
  key: Key = "",
  /** Hears why the first page could not be had. */
  onFailure?: (failure: unknown) => void,
) {
  const first = useLoad(() => loadPage(0), key, onFailure);
  const [more, setMore] = useState<{ after?: Page<Item>; items: Item[]; hasMore: boolean }>();
  const [isLoadingNext, setIsLoadingNext] = useState(false);
  /** The first page behind which a further one is on its way. */
  const asking = useRef<Page<Item>>(undefined);
  const latest = useLatest();

  // What was loaded behind an earlier first page no longer belongs to this one.
  const next = more && more.after === first.answer ? more : undefined;
  const items = [...(first.answer?.items ?? []), ...(next?.items ?? [])];
  const hasMore = next ? next.hasMore : (first.answer?.hasMore ?? false);

  async function loadNext() {
    const after = first.answer;
    if (!hasMore || asking.current === after) return;
    const isLatest = latest.ask();
    asking.current = after;
    setIsLoadingNext(true);
    try {
      const page = await loadPage(items.length);
      if (isLatest()) setMore({ after, items: [...(next?.items ?? []), ...page.items], hasMore: page.hasMore });
    } catch {
      // The next scroll asks again.
    }
    if (!isLatest()) return;
    asking.current = undefined;
    setIsLoadingNext(false);
  }

  return { ...first, items, hasMore, isLoadingNext, loadNext };
}
