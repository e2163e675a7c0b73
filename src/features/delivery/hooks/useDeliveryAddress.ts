import { useState } from "react";
import { useAppSelector } from "#/core/state/AppStore";

/** The online store's user, with the selected delivery address and zone. */
export const useTolUserData = () => useAppSelector((state) => state.TolUserDataReducer);

/** The selected delivery address. While none is selected it is still the last one. */
export function useSelectedAddress() {
  const selected = useAppSelector((state) => state.TolUserDataReducer.selectedAddress);
  const [shown, setShown] = useState(selected);
  if (selected && selected.id !== shown?.id) setShown(selected);
  return shown;
}
