import type { Call } from "#/core/requests/call";
import { AppStore } from "#/core/state/AppStore";

/** Without a login at the store, which knows the delivery zone, a call asks for no zone in particular. */
export const inAnyZone = <Result>(call: Call<Result>): Call<Result> => ({
  ...call,
  headers: AppStore.getState().TolUserTokenReducer.access_token ? undefined : { "X-TOL-ZONE": "0" },
});
