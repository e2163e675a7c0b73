import { isValenciano } from "./locale";

/** A field of a record in the app's language. The chain's services put "_va" behind the name of its Valencian twin. */
export const inLanguage = <Name extends string>(record: Record<Name | `${Name}_va`, string>, name: Name) =>
  record[isValenciano() ? (`${name}_va` as const) : name];
