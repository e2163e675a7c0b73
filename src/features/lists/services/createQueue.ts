import { currentSession } from "#/core/state/session";

/** Runs calls one after the other, even if one fails. A member's calls do not wait for those of the last member. */
export function createQueue() {
  let last = { session: currentSession(), end: Promise.resolve<unknown>(undefined) };
  return <Answer>(call: () => Promise<Answer>): Promise<Answer> => {
    const session = currentSession();
    const result = (last.session === session ? last.end : Promise.resolve()).then(call);
    last = { session, end: result.catch(() => {}) };
    return result;
  };
}
