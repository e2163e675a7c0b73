import { useIsFocused } from "@react-navigation/native";
import { useState } from "react";
import { useIsUserLogged } from "#/core/state/isUserLogged";
import { AnonymousHomeScreen } from "./AnonymousHomeScreen/AnonymousHomeScreen";
import { UserHomeScreen } from "./UserHomeScreen/UserHomeScreen";

/**
 * The first tab: the member's home or the visitor's. While another screen covers it, a login or logout does not change
 * it: mostly the tabs are opened anew right after, so the other home would load for nothing.
 */
export function HomeScreen() {
  const isLogged = useIsUserLogged();
  const isSeen = useIsFocused();
  const [isForMember, setIsForMember] = useState(isLogged);
  if (isSeen && isForMember !== isLogged) setIsForMember(isLogged);
  return isForMember ? <UserHomeScreen /> : <AnonymousHomeScreen />;
}
