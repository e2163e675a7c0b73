import type { StoredRecord } from "./SecureStorageManager";

const ignoreFailure = () => {};

/** Puts the fields in the place of all that was stored. Nobody waits for it, and the app goes on when it fails. */
export function replaceRecord<Fields>(record: StoredRecord<Fields>, fields: Fields) {
  record.removeFromStorage().catch(ignoreFailure);
  record.saveIntoStorage(fields).catch(ignoreFailure);
}
