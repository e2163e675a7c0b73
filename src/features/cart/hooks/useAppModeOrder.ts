import { useAppSelector } from "#/core/state/AppStore";

/** The placed order that products are being added to, if there is one. */
export function useAppModeOrder() {
  const { order, orderDetails } = useAppSelector((state) => state.MyOnlineShoppingsApModeReducer);
  return order && orderDetails ? { order, orderDetails } : undefined;
}
