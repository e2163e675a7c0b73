import type { ExtraIdentificationType } from "./ExtraIdentificationType";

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

/** A record that kept nothing but the login name is closed. */
export const isLoginOpen = (login: UserLogin) => "loginDate" in login && login.userLogged === true;
