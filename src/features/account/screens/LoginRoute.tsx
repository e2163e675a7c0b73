import { useState } from "react";
import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { LoginIAMScreen } from "./LoginIAMScreen/LoginIAMScreen";
import { LoginScreen } from "./LoginScreen/LoginScreen";

/** The login screen of the member service that is in use when it opens. */
export function LoginRoute() {
  const [isNew] = useState(() => usesNewService());
  return isNew ? <LoginIAMScreen /> : <LoginScreen />;
}
