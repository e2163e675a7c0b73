/** The sensor that opens a member's login, by the name that each kind of phone gives it. */
export enum ExtraIdentificationType {
  TOUCH_ID = "Touch ID",
  FINGERPRINT = "Fingerprint",
  FACE_ID = "Face ID",
}

/** A member's login. Its dates are texts once it has been stored. */
export interface UserLogin {
  login?: string;
  /** The password's digest; empty where the identity provider knows the password. */
  password?: string;
  /** When the token was obtained or renewed. */
  loginDate?: Date | string | null;
  userLogged?: boolean;
  token?: string;
  refresh_token?: string;
  /** Empty while the login opens without a sensor. */
  extraIdentification?: ExtraIdentificationType | "";
  tokenDateExpires?: Date | string;
  userId?: string;
}

/** Whether the login is open. A logout closes it, or leaves nothing but the login name. */
export const isLoginOpen = (login: UserLogin) => "loginDate" in login && login.userLogged === true;

/** A login that waits for the code sent by e-mail. */
export type PendingLogin = {
  /** Where the code went, as the service writes it. */
  emailTo?: string;
  /** The password's digest. */
  pass: string;
  userIdentification: string;
};
