import { EServiceErrorCodes } from "./EServiceErrorCodes";

type CodeNeeded = { type: typeof EServiceErrorCodes.LOGIN_NEED_DOBLE_FACTOR_CODE; emailTo?: string };

/** Whether a login failed because its service waits for the code that it has just sent by e-mail. */
export const isCodeNeeded = (failure: unknown): failure is CodeNeeded =>
  Object(failure).type === EServiceErrorCodes.LOGIN_NEED_DOBLE_FACTOR_CODE;
