import { waitFor } from "@testing-library/react-native";
import { navigate } from "#/core/navigation/navigationRef";
import { fillStoreLoginPort } from "#/core/ports/storeLoginPort";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { UserSliceActions } from "#/core/state/UserReducer";
import { refreshShoppingCart } from "#/features/cart/services/storedCart";
import { asUserUpdateOnlineStoreUserInfo } from "#/features/checkout/use-cases/asUserUpdateOnlineStoreUserInfo";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { shopProducts } from "../../../../dev-backend/world/shopData";
import { setUserSelectedAddress } from "../data/deliveryZone";
import type { ShippingArea, TolDeliveryAddress } from "../model/TolDeliveryAddress";
import { asUserBookingSomeScheduleHour, asUserGetDeliverySchedules } from "../use-cases/deliverySlots";
import { TolAddressUtils } from "./TolAddressUtils";

jest.mock("#/core/navigation/navigationRef", () => ({ navigate: jest.fn() }));

const addresses = TolAddressUtils.getInstance();
const { SelectedPostalCode, lastStoreSelected } = OriginalStorageModel;
const FLAGS = "GET /V1.0/shipping/config";
const ADD = "POST /V1.0/user/{id}/deliveryaddress";
const SELECT = "POST /V1.0/user/{id}/deliveryaddress/{id}/select";

const user = () => AppStore.getState().TolUserDataReducer;
const zone = (id: number, area: Partial<ShippingArea> = {}) =>
  ({
    id,
    zipCode: `z${id}`,
    shippingAreas: [{ enabled: true, shippingZoneId: 1323, zone: { id }, ...area }],
  }) as TolDeliveryAddress;

describe("delivery addresses", () => {
  const backend = useDevBackend();

  beforeAll(() => fillStoreLoginPort({ setUserSelectedAddress, refreshShoppingCart }));

  beforeEach(async () => {
    await startSession(backend);
    AppStore.dispatch(TolUserDataReducerSliceActions.onResetReducer());
    jest.clearAllMocks();
  });

  const ids = () =>
    user()
      .deliveryAddresses.map(({ id }) => id)
      .sort();
  const seeAllowed = (isAllowed: boolean) =>
    waitFor(() =>
      expect(user()).toMatchObject({
        canAddPromotionalCodeState: String(isAllowed),
        canBookingShoppingSlot: isAllowed,
      }),
    );

  /** Logs into the online store, which selects the member's home address. */
  const enter = async () => {
    await refreshShoppingCart();
    expect(user().selectedZoneId).toBe("323");
    await seeAllowed(true);
    backend.calls.length = 0;
  };

  it.each([
    ["none", [], undefined, "0", undefined, "false"],
    ["none, but a typed postal code", [zone(7, { enabled: false })], "341", "341", undefined, "false"],
    ["the first one with deliveries now", [zone(1, { enabled: false }), zone(2), zone(3)], "341", "2", 2, "true"],
    ["one outside all zones, then another", [zone(1, { zone: {} }), zone(2)], undefined, "2", 2, "true"],
    ["one whose zone has the id 0", [zone(0)], undefined, "0", 0, "true"],
    ["one whose zone says nothing more", [zone(4, { shippingZoneId: undefined })], undefined, "4", 4, "false"],
  ])("choose the zone: %s", async (_, list, idZone, zoneId, selected, allowsCodes) => {
    if (idZone) await SelectedPostalCode.saveIntoStorage({ idZone });
    await setUserSelectedAddress(list);
    expect([user().selectedAddress?.id, user().selectedZoneId]).toEqual([selected, zoneId]);
    await seeAllowed(allowsCodes === "true");
    const zip = selected === undefined ? undefined : `z${selected}`;
    expect(await lastStoreSelected.loadFromStorage()).toEqual({ zoneId, zip });
    expect(backend.callsTo(FLAGS)).toHaveLength(allowsCodes === "true" ? 1 : 0);
  });

  it("allow no codes and no booking when the zone's settings, loaded without a login, cannot be read", async () => {
    await enter();
    backend.failNext(FLAGS, { status: 500 });
    await setUserSelectedAddress(user().deliveryAddresses);
    await seeAllowed(false);
    expect(backend.callsTo(FLAGS)[0].headers.has("Authorization")).toBe(false);
  });

  it.each([
    ["another choice", () => setUserSelectedAddress([zone(3, { shippingZoneId: undefined })])],
    [
      "the member's logout",
      async () => {
        AppStore.dispatch(UserSliceActions.resetReducer());
        AppStore.dispatch(TolUserDataReducerSliceActions.onResetReducer());
      },
    ],
  ])("do not wait for the zone's settings, and ignore them after %s", async (_, change) => {
    const { letGo } = backend.holdNext(FLAGS);
    await setUserSelectedAddress([zone(2)]);
    await change();
    await letGo();
    expect(backend.callsTo(FLAGS)).toMatchObject([{ status: 200 }]);
    expect(user().canBookingShoppingSlot).toBe(false);
  });

  it("get their zone's settings even if loading the list again fails meanwhile", async () => {
    await enter();
    const { letGo } = backend.holdNext(FLAGS);
    backend.failNext("GET /V1.0/user/{id}/deliveryaddress", { status: 500 });
    AppStore.dispatch(TolUserDataReducerSliceActions.onResetReducer());
    await setUserSelectedAddress([zone(2)]);
    await expect(addresses.updateUserDeliveryAddresses()).rejects.toBeDefined();
    letGo();
    await seeAllowed(true);
  });

  it("give up the booked slot, and load cart and offers again, when another one is selected", async () => {
    await enter();
    const other = user().deliveryAddresses[1];
    const [{ id }] = backend.world.members;
    const notThere = shopProducts.find(({ notDeliveredTo }) => notDeliveredTo?.includes(356));
    backend.world.carts[id].lines.push({ productId: notThere?.id ?? 0, quantity: 1, remarks: "" });
    const slots = (await asUserGetDeliverySchedules()).flatMap((day) => day.slots);
    const slot = slots.find(({ status }) => status === "AVAILABLE");
    await asUserBookingSomeScheduleHour(slot?.id ?? "");
    backend.failNext(SELECT, { status: 0 });
    await expect(addresses.selectUserDeliveryAddress(other)).rejects.toBeDefined();
    expect(AppStore.getState().BookingReducer.actualBooking).toBeNull();
    await waitFor(() => expect(backend.world.delivery.bookings[id]).toBeUndefined());

    await addresses.selectUserDeliveryAddress(other);
    expect(user()).toMatchObject({ selectedAddress: { id: other.id }, selectedZoneId: "356" });
    expect(backend.world.delivery.addresses[id][0].id).toBe(other.id);
    await waitFor(() => expect(backend.callsTo("GET /V2.0/user/coupons")).not.toHaveLength(0));
    expect(jest.mocked(navigate).mock.calls).toMatchObject([
      ["OBAddProductsIntoListModal", { products: [], iUnavailableLines: [{ id: notThere?.id }] }],
    ]);
  });

  it.each([
    ["chosen", () => addresses.selectUserDeliveryAddress(user().deliveryAddresses[1]), "356"],
    ["removed", () => addresses.removeDeliveryAddress(user().deliveryAddresses[0].id), "356"],
  ])("stay as they are when a list requested before one was %s arrives late", async (_, change, zoneId) => {
    await enter();
    const { hasCome, letGo } = backend.holdNext("GET /V1.0/user/{id}/deliveryaddress");
    const late = addresses.updateUserDeliveryAddresses();
    await hasCome;
    await change();
    const held = ids();
    letGo();
    await late;
    expect([user().selectedZoneId, ids()]).toEqual([zoneId, held]);
  });

  it.each([
    ["the addresses", "GET /V1.0/user/{id}/deliveryaddress", () => addresses.updateUserDeliveryAddresses()],
    ["the member", "GET /V1.0/user/{id}", asUserUpdateOnlineStoreUserInfo],
  ])("stay when the store answers with something other than %s", async (_, call, load) => {
    await enter();
    const before = user();
    backend.failNext(call, { status: 200, body: { message: "Too many requests" } });
    await expect(load()).rejects.toBeDefined();
    expect(user()).toEqual(before);
  });

  it.each([zone(1, { enabled: false }), { ...zone(1), shippingAreas: [] }])(
    "cannot be selected where there are no deliveries",
    async (one) => {
      await enter();
      await expect(addresses.selectUserDeliveryAddress(one)).rejects.toBe("ERROR_NO_SELECCIONABLE");
      expect(backend.callsTo(SELECT)).toEqual([]);
    },
  );

  const form = {
    streetType: "Calle",
    street: "Nova",
    streetAnnex: "",
    number: "1",
    stair: "",
    floor: "",
    letter: "",
    zipCode: "46001",
    city: "València",
    region: "València",
    countryCode: 724,
    operationalPoint: "",
  };

  it("select a new one at once, and the first of the others after its removal", async () => {
    await enter();
    const [home] = user().deliveryAddresses;
    const elsewhere = { ...form, zipCode: "28001", city: "Madrid", region: "Madrid" };
    await expect(addresses.addDeliveryAddress(elsewhere)).rejects.toBe(0);
    expect(backend.callsTo(ADD)).toEqual([]);

    const added = await addresses.addDeliveryAddress(form);
    expect(user().deliveryAddresses[0].id).toBe(added.id);
    expect(user().selectedAddress?.id).toBe(added.id);

    await addresses.removeDeliveryAddress(added.id);
    expect(user().deliveryAddresses).not.toContainEqual(expect.objectContaining({ id: added.id }));
    expect(user().selectedAddress?.id).toBe(home.id);
  });

  it.each([
    ["the store's answer got lost", ADD, { status: 0, isWorkDone: true }],
    ["it could not be selected", SELECT, { status: 0 }],
  ])("hold a new one only once when %s and the member tries again", async (_, call, failure) => {
    await enter();
    backend.failNext(call, failure);
    await expect(addresses.addDeliveryAddress(form)).rejects.toBeDefined();
    const { id } = await addresses.addDeliveryAddress(form);
    expect(user().selectedAddress?.id).toBe(id);
    const stored = backend.world.delivery.addresses[backend.world.members[0].id];
    expect([stored.length, user().deliveryAddresses.length]).toEqual([3, 3]);
    await addresses.addDeliveryAddress({ ...form, floor: "2" });
    expect(stored).toHaveLength(4);
  });

  it("look places up in the member's country", async () => {
    await expect(addresses.getLocationFromPostalCode("46001")).rejects.toBeUndefined();
    await expect(addresses.getRegionsByCountry()).rejects.toBeUndefined();
    await enter();
    expect(await addresses.getLocationFromPostalCode("46001")).toMatchObject({ region: { name: "València" } });
    expect(await addresses.getStreetType()).toContainEqual({ label: "Calle" });
    expect(await addresses.getZonesFromZp("46001")).toMatchObject([{ shippingAreas: [{ zone: { storeCode: 323 } }] }]);
    backend.failNext("GET /V1.0/shipping/area", { status: 0 });
    expect(await addresses.getZonesFromZp("46001")).toEqual([]);
  });
});
