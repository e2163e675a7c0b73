/** A login that waits for the code sent by e-mail. */
export type PendingLogin = {
  /** Where the code went, as the service writes it. */
  emailTo?: string;
  /** The password's digest. */
  pass: string;
  userIdentification: string;
};
