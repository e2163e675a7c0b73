import type { Backend } from "../createBackend.ts";
import { digestOf, PASSWORD } from "../world/members.ts";

/** Logs a member into the online store and speaks to it as the app does. */
export async function storeSession(backend: Backend, document: string, zone = "323") {
  const root = "http://localhost/store/api/rest";
  const login = await backend.fetch(`${root}/V3.0/account/token`, {
    method: "POST",
    headers: {
      "Content-Type": "application/x-www-form-urlencoded",
      Authorization: `Bearer ${backend.world.remoteConfig.api_login_tol_token}`,
    },
    body: `username=${document}&password=${digestOf(PASSWORD)}&grant_type=password&client_id=vhg-td`,
  });
  const { access_token } = await login.json();
  const { tolId } = JSON.parse(atob(access_token.split(".")[1]));
  const headers: Record<string, string> = {
    "Content-Type": "application/json",
    Authorization: `Bearer ${access_token}`,
    "X-TOL-LOCALE": "es",
    "X-TOL-USERID": tolId,
    "X-TOL-ZONE": zone,
    "X-TOL-CURRENCY": "EUR",
    "X-TOL-APP": "ruvizi-app",
  };
  const call = async (method: string, path: string, body?: object) => {
    const answer = await backend.fetch(root + path, { method, headers, body: body && JSON.stringify(body) });
    return { status: answer.status, body: await answer.json() };
  };
  return { userId: Number(tolId), headers, call };
}

export type StoreSession = Awaited<ReturnType<typeof storeSession>>;
