import { useIsFocused } from "@react-navigation/native";
import { useState } from "react";
import { useIsUserLogged } from "#/core/state/isUserLogged";
import { AnonymousHomeScreen } from "./AnonymousHomeScreen/AnonymousHomeScreen";
import { UserHomeScreen } from "./UserHomeScreen/UserHomeScreen";

/**
 * The first tab: the member's home or the visitor's. A login or logout starts the tabs again; until then a home that is
 * not in front stays the same one, so that it loads nothing.
 */
export function HomeScreen() {
  const isLogged = useIsUserLogged();
  const isSeen = useIsFocused();
  const [isForMember, setIsForMember] = useState(isLogged);
  if (isSeen && isForMember !== isLogged) setIsForMember(isLogged);
  return isForMember ? <UserHomeScreen /> : <AnonymousHomeScreen />;
}
