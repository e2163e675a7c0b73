import { useIsFocused } from "@react-navigation/native";
import { useState } from "react";
import { useIsUserLogged } from "#/core/state/isUserLogged";
import { AnonymousHomeScreen } from "./AnonymousHomeScreen/AnonymousHomeScreen";
import { UserHomeScreen } from "./UserHomeScreen/UserHomeScreen";

/**
 * The first tab. A login or log-out puts the other home in the place of this one, and begins the tabs anew: a home that
 * nobody sees any more loads nothing.
 */
export function HomeScreen() {
  const isLogged = useIsUserLogged();
  const isSeen = useIsFocused();
  const [isForMember, setIsForMember] = useState(isLogged);
  if (isSeen && isForMember !== isLogged) setIsForMember(isLogged);
  return isForMember ? <UserHomeScreen /> : <AnonymousHomeScreen />;
}
