/** What the identity provider remembers between two calls. */
export const createIdentity = () => ({
  /** Authorisation codes and refresh tokens, which serve once. */
  spent: new Set<string>(),
  /** Member id and device, once the two-factor code was given there. */
  trustedDevices: new Set<string>(),
});
