/** An identifier as a back end sends it: the app only compares it and hands it back. */
export type Id = number | string;
