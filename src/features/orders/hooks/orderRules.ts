import { dayjs } from "#/core/model/dayjs";
import { useAppSelector } from "#/core/state/AppStore";
import type { MyShoppingOrder } from "../model/MyShoppingOrder";

export const useMyShoppingIsInFuture = (order?: MyShoppingOrder) =>
  Boolean(order) && dayjs(order?.delivery.date).isAfter(dayjs());

/** Whether the order can still be changed. Its list of deliveries has to be empty; without a list it cannot. */
export const useMyShoppingIsModifiable = (order?: MyShoppingOrder) =>
  useMyShoppingIsInFuture(order) &&
  order?.order.editEnabled === true &&
  order.deliveries?.length === 0 &&
  !order.order.parentOrderId;

/** Whether the order only adds products to another one. */
export const useMyShoppingIsAExtension = ({ order }: MyShoppingOrder) => Boolean(order.parentOrderId);

export function useAddProductsToMyShoppingFunctionalityEnabled(order: MyShoppingOrder) {
  const isOffered = useAppSelector(
    ({ TolMasterDataReducer }) => TolMasterDataReducer.plindoMasterdata.params?.general?.apMode?.enabled === true,
  );
  const { parentOrderId, additionalOrderId } = order.order;
  return useMyShoppingIsInFuture(order) && isOffered && !parentOrderId && !additionalOrderId;
}

// Reads the clock. Like `useMyShoppingIsInFuture` it is named like a hook: of any other function the React Compiler
// would keep the result.
const useDeliveryHourIsAhead = ({ delivery }: MyShoppingOrder) =>
  dayjs().isBefore(dayjs(delivery.date).startOf("hour"));

/** What an order's menu offers at this moment. It depends on the clock too: draw the menu again when it opens. */
export function useOrderActions(order: MyShoppingOrder) {
  const isModifiable = useMyShoppingIsModifiable(order);
  const takesProducts = useAddProductsToMyShoppingFunctionalityEnabled(order);
  const isInFuture = useMyShoppingIsInFuture(order);
  const isExtension = useMyShoppingIsAExtension(order);
  const canAddToCalendar = useDeliveryHourIsAhead(order);
  return {
    canDelay: isModifiable,
    canAddProducts: takesProducts && isModifiable,
    canCancel: isInFuture && !isExtension,
    canAddToCalendar,
  };
}
