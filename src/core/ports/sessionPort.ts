/** The old member service's answer to a login. */
export type LoginAnswer = {
  /** 1 or true for a login, 0 or false for a refusal. */
  success?: number | boolean;
  message?: string;
  data?: { token: string; code?: number; emailTo?: string };
};

type SessionPort = {
  /**
   * Renews the member's token at the identity provider. Fails with `ERROR_WRONG_USER_OR_PASSWORD` when the provider no
   * longer takes the login.
   */
  refreshToken(): Promise<{ token: string }>;
  /** Logs in at the old member service with the kept login name and password digest. */
  logIn(login: string, password: string): Promise<LoginAnswer>;
  /** Keeps a token got by `logIn`. */
  updateUserLogInToken(token: string): void;
  /** Ends the member's login. Unless `forget` is set, the device keeps what a login by its sensor needs. */
  logOutUser(forget: boolean): Promise<void>;
};

/**
 * What requests need of the member's session. The shell fills it in, as `core` can import only the models of features.
 */
export let sessionPort: SessionPort;

export function fillSessionPort(port: SessionPort) {
  sessionPort = port;
}
