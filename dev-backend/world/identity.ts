/** What the identity provider remembers between calls. */
export const createIdentity = () => ({
  /** Authorisation codes and refresh tokens that have been used, as each works only once. */
  spent: new Set<string>(),
  /** Member id and device, once the two-factor code was given there. */
  trustedDevices: new Set<string>(),
});
