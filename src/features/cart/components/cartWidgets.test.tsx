import { render, screen } from "@testing-library/react-native";
import type { ComponentProps, ReactElement } from "react";
import { dayjs } from "#/core/model/dayjs";
import { AppStore } from "#/core/state/AppStore";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import type { BookingEntity } from "#/features/delivery/model/Booking";
import { BookingSliceActions } from "#/features/delivery/model/BookingReducer";
import type { TolDeliveryAddress } from "#/features/delivery/model/TolDeliveryAddress";
import type { OrderEntity } from "#/features/orders/model/OrderEntity";
import { InStore } from "#/ui/testing/InStore";
import { ShoppingCarReducerSliceActions } from "../model/ShoppingCarReducer";
import type { TolShoppingCart } from "../model/TolShoppingCart";
import { transformProductsFormattedForWorkInSectionList } from "../services/cartSections";
import { NextDeliveryCard } from "./NextDeliveryCard";
import { OBAnimateDropdownButtonShoppingCardStatus } from "./OBAnimateDropdownButtonShoppingCardStatus";

const show = (element: ReactElement) => render(element, { wrapper: InStore });

describe("the row about the next delivery", () => {
  const address = { id: 1, shippingAreas: [{ enabled: true, shippingZoneId: 1323 }] } as TolDeliveryAddress;
  const slotIn = (days: number, hour: string) => {
    const day = dayjs.utc().startOf("day").add(days, "day").toISOString();
    return {
      nextTimeZoneData: [
        { day, slots: [] },
        { id: "1", hour, status: "AVAILABLE" },
      ] as never,
    };
  };
  const order = { lastEditableOrder: { delivery: { date: dayjs("2027-06-17") } } as OrderEntity };
  const booking = {
    idSlot: "1",
    slot: { day: "2027-06-18T00:00:00.000Z" },
    bookingTimes: 0,
  } as unknown as BookingEntity;

  type Case = Partial<ComponentProps<typeof NextDeliveryCard>> & {
    address?: TolDeliveryAddress | null;
    booking?: BookingEntity;
    canBook?: boolean;
  };

  it.each([
    ["nothing without an address", { ...order, address: null }, null],
    ["the wait first", { ...order, isLoading: true }, "Consultando entrega disponible"],
    ["an open order before the booking", { ...order, booking }, "Aún puedes modificar tu pedido del jueves"],
    ["the booking before a free slot", { ...slotIn(0, "09:00 - 11:00"), booking }, /reservada: viernes 18 jun$/],
    ["nothing when nothing is known", {}, null],
    ["today's slot", slotIn(0, "09:00 - 11:00"), "Entrega disponible, hoy a las 09 h"],
    ["a slot to book", { ...slotIn(1, "09:30 - 11:00"), canBook: true }, /disponible: Mañana a las 09:30 h$/],
  ] as [string, Case, string | RegExp | null][])("tells %s", (_, { canBook = false, booking: held, ...rest }, text) => {
    const { address: chosen = address, ...props } = rest;
    const { onChangeSelectedZone, onChangeCanAddPromotionalCodeState } = TolUserDataReducerSliceActions;
    AppStore.dispatch(onChangeSelectedZone({ address: chosen }));
    AppStore.dispatch(onChangeCanAddPromotionalCodeState({ status: "false", canBookingShoppingSlot: canBook }));
    AppStore.dispatch(
      held ? BookingSliceActions.setActualBooking({ booking: held }) : BookingSliceActions.onResetReducer(),
    );
    show(<NextDeliveryCard isLoading={false} {...props} />);
    if (text) expect(screen.getByText(text)).toBeOnTheScreen();
    else expect(screen.toJSON()).toBeNull();
  });
});

describe("the totals", () => {
  const cart = (products: number, subtotal: number, coupons = 0): TolShoppingCart => ({
    productsData: {
      summary: {
        totals: {
          totalsWithProductPromotions: { totalWithOffers: products },
          totalsWithTotalPromotions: { totalWithPromotions: subtotal },
        },
        discounts: { totalDiscounts: { couponDiscounts: { totals: { instantDiscount: coupons } } } },
      },
    },
    summary: { totals: { totalOrderAmountToPay: 1234.5 } },
  });

  it.each([
    ["nothing while there is nothing to pay for", cart(0, 0), []],
    ["no amount twice", cart(20, 20), ["20,00 €", "1234,50 €"]],
    ["what is taken off", cart(20, 17.5, 2.5), ["20,00 €", "-2,50 €", "17,50 €", "1234,50 €"]],
  ])("show %s", (_, selectedProducts, amounts) => {
    show(
      <OBAnimateDropdownButtonShoppingCardStatus
        selectedProducts={selectedProducts}
        buttonText=""
        onPress={() => {}}
      />,
    );
    expect(screen.queryAllByText(/€$/).map(({ props }) => props.children.replace("\u00a0", " "))).toEqual(amounts);
  });
});

it("lists the cart by the store's categories, without products just removed, and unavailable ones last", () => {
  const line = (id: number) => ({ product: { id }, quantityData: { quantity: 1 } });
  const category = (id: number, ...products: number[]) => ({ id, name: `${id}`, order: 9 - id, products });
  const cart = {
    productsData: {
      products: [line(1), line(2), line(3), line(4)],
      sorts: { category: [category(5, 3, 1, 99), category(6, 2), category(7)] },
      notPurchasable: [{ id: 8 }],
    },
  } as TolShoppingCart;
  AppStore.dispatch(ShoppingCarReducerSliceActions.refreshProducts({ listProducts: cart }));
  const product = { id: 2 } as never;
  AppStore.dispatch(ShoppingCarReducerSliceActions.onChangeLocalQuantity({ product, quantity: 0 }));
  const sections = transformProductsFormattedForWorkInSectionList(cart);
  expect(sections.map(({ name, data }) => [name, data])).toEqual([
    ["5", [line(3), line(1)]],
    ["Productos no disponibles", [{ id: 8 }]],
  ]);
});
