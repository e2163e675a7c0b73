/*
 * Looks for a screen by name among the routes of the main stack, itself a route of the root state.
 */
import { type EScreenConstant, EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigationRef } from "#/core/navigation/navigationRef";

type State = { routes: { name: string; state?: unknown }[] };

/** Whether a full screen is open, also below others. */
export function isInMainStack(screen: EScreenConstant): boolean {
  if (!navigationRef.isReady()) return false;
  const { routes } = navigationRef.getRootState() as State;
  // A stack without a state yet gives undefined, hence false.
  const main = routes.find(({ name }) => name === EScreenConstants.MAIN_STACK)?.state as State | undefined;
  return Boolean(main?.routes.some(({ name }) => name === screen));
}
