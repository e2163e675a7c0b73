import type { Call } from "#/core/requests/call";
import { AppStore } from "#/core/state/AppStore";

/** The store knows a member's delivery zone by their login. Without a login the call asks for no particular zone. */
export const inAnyZone = <Result>(call: Call<Result>): Call<Result> => ({
  ...call,
  headers: AppStore.getState().TolUserTokenReducer.access_token ? undefined : { "X-TOL-ZONE": "0" },
});
