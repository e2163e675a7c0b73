import { dayjs } from "#/core/model/dayjs";
import type { MyShoppingOrder, MyShoppingOrdersPage, OrderDelivery } from "./MyShoppingOrder";
import type { MyShoppingOrderDetail } from "./MyShoppingOrderDetail";
import {
  EDeliveryMethodEntity,
  EOrderStateEntity,
  type OrderDetailEntity,
  type OrderEntity,
  type OrderEntityPage,
} from "./OrderEntity";

export const EOrderStateEntityParser = (text: string) =>
  Object.values(EOrderStateEntity).find((state) => state === text) ?? EOrderStateEntity.OTRO;

export const EDeliveryMethodEntityParser = (text: string) =>
  text === EDeliveryMethodEntity.D ? EDeliveryMethodEntity.D : EDeliveryMethodEntity.OTRO;

function toDelivery({ date, deliveryMethod, initialRangeHour, endRangeHour, address }: OrderDelivery) {
  if (!address) throw new Error("An order without a delivery address");
  return {
    date: dayjs(date),
    deliveryMethod: EDeliveryMethodEntityParser(deliveryMethod),
    initialRangeHour,
    endRangeHour,
    address,
  };
}

const toOrder = ({
  orderId,
  parentOrderId,
  date,
  shippingZoneId,
  zoneId,
  orderStateId,
}: MyShoppingOrderDetail["order"]) => ({
  id: orderId,
  parentId: parentOrderId,
  date: dayjs(date),
  shippingZoneId,
  zoneId,
  state: EOrderStateEntityParser(orderStateId),
});

function toOrderEntity(original: MyShoppingOrder): OrderEntity {
  const { amount, editEnabled, parentOrderId, additionalOrderId } = original.order;
  return {
    order: {
      ...toOrder(original.order),
      amount,
      userCanAddProductsInThisOrder: editEnabled === true && !parentOrderId && !additionalOrderId,
    },
    delivery: toDelivery(original.delivery),
    _originalOrderTemp: original,
  };
}

export const ordersResponseMapper = ({ hasMore, totalCount, orders = [] }: MyShoppingOrdersPage): OrderEntityPage => ({
  hasMore,
  totalItems: totalCount,
  data: orders.map(toOrderEntity),
});

export function orderDetailResponseMapper(answer: MyShoppingOrderDetail): OrderDetailEntity {
  const { reasonStatus } = answer.order;
  const { totalProducts, productCategories = [] } = answer.productDetail;
  return {
    order: { ...toOrder(answer.order), ...(reasonStatus && { errorReason: { description: reasonStatus } }) },
    delivery: toDelivery(answer.delivery),
    detail: {
      totalProducts,
      productCategories: productCategories.map(({ order, id, name, products = [] }) => ({
        order,
        id,
        name,
        products: products.map(({ remarks = "", quantity, product }) => ({
          remarks,
          quantity,
          product: { id: product.productId },
        })),
      })),
    },
    _orderDetailResponseTemp: answer,
  };
}
