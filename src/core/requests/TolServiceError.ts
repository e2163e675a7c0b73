import { memberCode } from "#/core/state/heldMember";
import { ETolServiceBaseErrorCodes } from "./ETolServiceBaseErrorCodes";

/** The online store's error answer. */
type StoreErrorBody = {
  meta: {
    /** The HTTP status. */
    code: number;
    /** The store's own code, such as "TIME_SLOT_69". */
    errorType?: string;
    errorMessages?: { error?: { references?: string[] }[] };
  };
};

/** The value that a call to the online store fails with. */
export type TolServiceError = {
  errorType: "TOKEN_ERROR" | "NO_INTERNET" | "GENERAL_ERROR";
  /** Missing when the store did not answer. */
  error?: StoreErrorBody;
};

/** The store's error answer, if that is what a request failed with. */
export function parseStoreError(failure: unknown): StoreErrorBody | undefined {
  try {
    const body = typeof failure === "string" ? JSON.parse(failure) : failure;
    return body?.meta?.code ? body : undefined;
  } catch {
    return undefined;
  }
}

/** For the `catch` of a removal. "Not found" is no failure there: the answer to an earlier try may have got lost. */
export function unlessGone(failure: unknown): void {
  if (Number((failure as TolServiceError).error?.meta.code) !== 404) throw failure;
}

export function toTolServiceError(failure: unknown): TolServiceError {
  const error = parseStoreError(failure);
  if (!error) return { errorType: ETolServiceBaseErrorCodes.NO_INTERNET };
  const isTokenError = error.meta.code === 403 && error.meta.errorType && memberCode();
  return {
    errorType: isTokenError ? ETolServiceBaseErrorCodes.TOKEN_ERROR : ETolServiceBaseErrorCodes.GENERAL_ERROR,
    error,
  };
}
