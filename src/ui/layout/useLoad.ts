import { useEffect, useEffectEvent, useState } from "react";
import { createLatestRequest } from "#/core/model/createLatestRequest";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";

type Key = string | number;

/** Lets a component take only the answer to its latest request. See `createLatestRequest`. */
export const useLatestRequest = () => useState(createLatestRequest)[0];

/**
 * Loads what a screen shows: when it opens, when `key` changes, and when `reload` is called. An answer that comes after a
 * newer request is dropped; a reload that fails keeps the last answer.
 *
 *     const { answer, isLoading, isRefreshing, reload } = useLoad(() => getOrder(id), id);
 */
export function useLoad<Answer>(
  load: () => Promise<Answer>,
  key: Key = "",
  /** Called with the reason when the latest load fails, to tell the member. Not called for a member who has left. */
  onFailure?: (failure: unknown) => void,
  /** The state holds what the screen shows already, so it is loaded only when `reload` is called. */
  isHeld = false,
) {
  const [held, setHeld] = useState<{ key: Key; answer?: Answer; failure?: unknown; isDone?: boolean }>({ key });
  const [isRefreshing, setIsRefreshing] = useState(false);
  const latest = useLatestRequest();

  async function run(isPulled: boolean) {
    const isLatest = latest.ask();
    setIsRefreshing(isPulled);
    try {
      const answer = await load();
      if (isLatest()) setHeld({ key, answer, isDone: true });
    } catch (failure) {
      if (isLatest()) {
        // Some calls reject without a value.
        const reason = failure ?? true;
        setHeld((last) => ({ ...(last.key === key && last), key, failure: reason, isDone: true }));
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
