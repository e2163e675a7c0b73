import { getAllKeys, getItem, removeItem, setItem } from "#/platform/secureStore";
import { KeychainOptions } from "./KeychainOptions";

/** A small record that outlasts the app, one JSON text in the secure store. */
interface StoredRecord<Fields> {
  /** Merges the fields into the stored ones and gives the result. */
  saveIntoStorage(fields: Partial<Fields>): Promise<Fields>;
  /** Replaces everything stored, in one step: the record is never missing in between. */
  replaceInStorage(fields: Fields): Promise<void>;
  /** Reads, changes and stores in one step, so that two quick changes do not overwrite each other. Gives the result. */
  changeInStorage(change: (fields: Fields) => Fields): Promise<Fields>;
  /** What is stored, or the default when nothing is. Dates come as texts. */
  loadFromStorage(): Promise<Fields>;
  /** Gives the default. */
  removeFromStorage(): Promise<Fields>;
}

type Model<Defaults> = { [Name in keyof Defaults]: StoredRecord<Defaults[Name]> } & {
  getAllSavedItemsKeys(): Promise<string[]>;
  /** Stores every record's default in its place. */
  removeAllItems(): Promise<void>;
};

function createRecord<Fields extends object>(name: string, defaults: Fields) {
  let lastStep: Promise<unknown> = Promise.resolve();

  /** A record's steps run one after the other, so that two saves never lose each other's fields. */
  function inTurn<Result>(step: () => Promise<Result>) {
    const result = lastStep.then(step, step);
    lastStep = result;
    return result;
  }

  const replaceInStorage = (fields: Fields) => inTurn(() => setItem(name, JSON.stringify(fields)));
  const load = async (): Promise<Fields> =>
    JSON.parse((await getItem(name, KeychainOptions)) || JSON.stringify(defaults));

  return {
    replaceInStorage,
    saveIntoStorage: (fields: Partial<Fields>) =>
      inTurn(async () => {
        const stored = await getItem(name, KeychainOptions);
        const merged: Fields = { ...JSON.parse(stored || "{}"), ...fields };
        await setItem(name, JSON.stringify(merged));
        return merged;
      }),
    changeInStorage: (change: (fields: Fields) => Fields) =>
      inTurn(async () => {
        const changed = change(await load());
        await setItem(name, JSON.stringify(changed));
        return changed;
      }),
    loadFromStorage: () => inTurn(load),
    removeFromStorage: () =>
      inTurn(async () => {
        await removeItem(name, KeychainOptions);
        return defaults;
      }),
    reset: () => replaceInStorage(defaults),
  };
}

export const SecureStorageManager = {
  /** Makes a record of each default. */
  createFromModel<Defaults extends { [Name in keyof Defaults]: object }>(model: Defaults): Model<Defaults> {
    const records = Object.entries<object>(model).map(
      ([name, defaults]) => [name, createRecord(name, defaults)] as const,
    );
    return {
      ...(Object.fromEntries(records) as unknown as Model<Defaults>),
      getAllSavedItemsKeys: getAllKeys,
      async removeAllItems() {
        for (const [, record] of records) await record.reset();
      },
    };
  },
};
