import { get } from "#/core/requests/call";
import { METHOD } from "#/core/requests/METHOD";
import { memberCall } from "#/core/requests/memberCall";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { CommunicationChannelCode } from "../model/ChannelOption";
import type { RuviziV2User } from "../model/RuviziV2User";

type AppSocioAnswer = {
  /** 0 when the service knows no such member. */
  total: number;
  data: RuviziV2User;
  /** The month's vouchers are still being prepared. */
  procesando?: boolean;
};

/** Loads the member from the new member service. */
export class TaskGetAppSocio extends OBBaseRequest<AppSocioAnswer> {
  /** A given token is sent as it is; without one the member's own is used, and renewed when it has to be. */
  constructor(private readonly token?: string) {
    super(METHOD.METHOD_GET, ApiUrls.URL_APP_SOCIO());
    this.addHeader("Content-Type", "application/json");
    this.addHeader("Accept", "application/json");
    if (token) this.addHeader("Authorization", `Bearer ${token}`);
  }

  override requireToken() {
    return !this.token;
  }

  override isCacheableOnlyIfNeeded() {
    return true;
  }

  override getServiceCacheAvailabilityTime() {
    return 2000;
  }
}

/** What the call fails with when the new e-mail belongs to another member. */
export const DUPLICATED_EMAIL = "duplicated_email";

/** Changes the member in the new member service, by the fields given. */
export class TaskPutAppSocio extends memberCall(
  (fields: object) => ({
    method: METHOD.METHOD_PATCH,
    url: ApiUrls.URL_APP_SOCIO(),
    fields,
    headers: { "Content-Type": "application/json" },
  }),
  { failures: { 409: DUPLICATED_EMAIL } },
) {
  /** Drops the cached member, who is out of date after a change. */
  protected override succeed(body: unknown) {
    new TaskGetAppSocio().forgetAnswer().catch(() => {});
    super.succeed(body);
  }
}

/** Loads the e-mail addresses that the member has yet to confirm. */
export const TaskGetUserPendentEmails = memberCall(
  () => get<{ data: { pending_emails: { value: string }[] } }>(ApiUrls.URL_EMAILS_PENDIENTES()),
  { kept: "never" },
);

export type AppChannel = { codigo: CommunicationChannelCode; nombre_es: string; nombre_va: string };

/** Lists the channels of the new member service. */
export const TaskGetAppCanales = memberCall(() => get<{ data: AppChannel[] }>(ApiUrls.URL_APP_CANALES()));
