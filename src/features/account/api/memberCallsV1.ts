import { isCodeNeeded } from "#/core/model/isCodeNeeded";
import { get, put } from "#/core/requests/call";
import { METHOD } from "#/core/requests/METHOD";
import { memberCall } from "#/core/requests/memberCall";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { oneAtATimeForMember } from "#/core/requests/oneAtATime";
import { AppStore } from "#/core/state/AppStore";
import { UserSliceActions } from "#/core/state/UserReducer";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { isValenciano } from "#/i18n/locale";
import type { ChannelList, EChanelCode } from "../model/ChannelOption";
import { getRuviziV1User, type RuviziV1UserAnswer } from "../model/RuviziV1User";

/** Loads the member from the old member service, into the state too. */
export class TaskGetUserData extends OBBaseRequest<RuviziV1UserAnswer> {
  constructor() {
    super(METHOD.METHOD_GET, ApiUrls.URL_GET_USER);
    this.setTimeout(20_000);
  }

  override isCacheableOnlyIfNeeded() {
    return true;
  }

  override getServiceCacheAvailabilityTime() {
    return 2000;
  }

  /** Throws for an answer without a member: it would look as if they had no voucher. */
  override parseResponse(data: RuviziV1UserAnswer) {
    if (!getRuviziV1User(data)) throw new Error("The answer holds no member");
    AppStore.dispatch(UserSliceActions.onSetUserDataInV1({ data }));
    return data;
  }

  /** A cached answer must not hide that the service asks for a code: each further call sends another e-mail. */
  protected override async error(failure: unknown, status?: number) {
    if (isCodeNeeded(failure)) this.fail(failure);
    else await super.error(failure, status);
  }
}

/** Shared by callers at the same time: at a start both the login and the home's voucher need this answer. */
export const getMemberWithVoucher = oneAtATimeForMember(() => new TaskGetUserData().executeAsPromise());

/** Drops the cached member, who is out of date after a change. */
const forgetMember = () => void new TaskGetUserData().forgetAnswer().catch(() => {});

/** Changes the member in the old member service, by the fields given. */
export class TaskUpdateUserData extends memberCall(
  (changes: object) => put<{ success?: boolean }>(ApiUrls.URL_UPDATE_USER, changes),
  { takesRefusals: true },
) {
  /** The service reads the fields from the query too. */
  override onBeforeSendRequest() {
    this.url = this.getUrlForGETMethod();
  }

  protected override succeed(body: unknown) {
    forgetMember();
    super.succeed(body);
  }
}

/** Changes the password at the old member service. Takes digests. */
export class TaskChangePassword extends memberCall((digests: { password: string; newPassword: string }) =>
  put(ApiUrls.URL_CHANGE_PASSWORD, digests),
) {
  /** The service reads the fields from the address as well. */
  override onBeforeSendRequest() {
    this.url = this.getUrlForGETMethod();
  }
}

/** Makes the old member service e-mail the member how to choose a new password. */
export const TaskRecoverPassword = memberCall(
  (mail: string) => get<{ success?: boolean; message?: string }>(ApiUrls.URL_RECOVER_PASSWORD, { mail }),
  { token: false, kept: "never", takesRefusals: true },
);

/** Lists the ways in which the club can write to the member, from the old member service. */
export const TaskGetCommunicationChannel = memberCall(() => get<ChannelList>(ApiUrls.URL_GET_COMMUNICATION_CHANNEL), {
  kept: "never",
});

/** Chooses how the club writes to the member, at the old member service. */
export class TaskUpdateCommChanel extends memberCall(
  (canal_comunicacion: EChanelCode) =>
    get<{ success?: boolean }>(ApiUrls.URL_CHANGE_COMMUNICATION_CHANNEL, {
      canal_comunicacion,
      idioma: isValenciano() ? "V" : "E",
    }),
  { kept: "never", takesRefusals: true },
) {
  protected override succeed(body: unknown) {
    forgetMember();
    super.succeed(body);
  }
}
