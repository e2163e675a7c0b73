import type { Hono } from "hono";
import type { BackendContext } from "../../context.ts";
import { type DeliveryAddress, placeOf, zoneByShippingId } from "../../world/delivery.ts";
import { streetTypes } from "../../world/places.ts";
import { readBody } from "../readBody.ts";
import { need, notFound, ownerOf, queryOf, type StoreEnv } from "./protocol.ts";

const aliasOf = ({ streetType, street, number, stair, floor, letter }: DeliveryAddress) =>
  [`${streetType} ${street}`, [number, stair, floor, letter].filter(Boolean).join(" ")].filter(Boolean).join(", ");

export function addressAnswer(address: DeliveryAddress) {
  const zone = placeOf(address.zipCode)?.zone;
  return {
    ...address,
    alias: aliasOf(address),
    operationalPoint: "",
    shippingAreas: zone
      ? [
          {
            enabled: true,
            shippingZoneId: zone.shippingZoneId,
            deliveryTypeId: "D",
            zone: { id: zone.id, storeCode: zone.id },
          },
        ]
      : [],
  };
}

const ADDRESS_TEXTS = [
  "streetType",
  "street",
  "streetAnnex",
  "number",
  "stair",
  "floor",
  "letter",
  "zipCode",
  "city",
  "region",
] as const;

export function addressRoutes(app: Hono<StoreEnv>, ctx: BackendContext) {
  app.get("/V1.0/commons/country/:country/region", (c) => c.json([]));

  app.get("/V1.0/commons/streettype", (c) => c.json(streetTypes.map(({ name }) => ({ label: name }))));

  app.post("/V1.0/commons/zipCode/validate", async (c) => {
    const { zipCode } = await readBody<{ zipCode: unknown }>(c);
    need(typeof zipCode === "string" && /^(0[1-9]|[1-4]\d|5[0-2])\d{3}$/.test(zipCode), "That is no postal code");
    if (placeOf(zipCode)) return c.json({ isValid: true });
    const message =
      c.get("caller").language === "ca"
        ? "De moment no portem la compra a este codi postal."
        : "De momento no llevamos la compra a este código postal.";
    return c.json({ isValid: false, message });
  });

  app.get("/V1.0/commons/country/:country/findByCp/:zipCode", (c) => {
    const { zipCode } = c.req.param();
    const place = placeOf(zipCode);
    if (!place) throw notFound("town of that postal code");
    return c.json({ cities: place.towns.map((name) => ({ name })), region: { name: place.province }, zipCode });
  });

  app.get("/V1.0/shipping/area", (c) => {
    need(queryOf(c, "shippingMethod") === "D", 'shippingMethod must be "D"');
    const zone = placeOf(queryOf(c, "zipCode") ?? "")?.zone;
    return c.json(zone ? [{ shippingAreas: [{ zone: { id: zone.id, storeCode: zone.id } }] }] : []);
  });

  app.get("/V1.0/shipping/config", (c) => {
    const zone = zoneByShippingId(Number(queryOf(c, "id")));
    if (!zone) throw notFound("shipping zone of that id");
    return c.json([
      { id: "promotionalCodeEnabled", value: String(zone.takesPromotionalCodes) },
      { id: "bookingEnabled", value: String(zone.takesBookings) },
    ]);
  });

  const path = "/V1.0/user/:userId/deliveryaddress";
  const addressesOf = (memberId: number) => {
    ctx.world.delivery.addresses[memberId] ??= [];
    return ctx.world.delivery.addresses[memberId];
  };

  app.get(path, (c) => c.json(addressesOf(ownerOf(c).id).map(addressAnswer)));

  app.post(path, async (c) => {
    const member = ownerOf(c);
    const body = await readBody<Record<string, unknown>>(c);
    const wrong = ADDRESS_TEXTS.find((name) => typeof body[name] !== "string");
    need(!wrong, `${wrong} must be a text`);
    need(typeof body.countryCode === "number" && body.countryCode > 0, "countryCode must be a number above 0");
    need(body.street && body.zipCode && body.city, "street, zipCode and city must not be empty");
    const texts = Object.fromEntries(ADDRESS_TEXTS.map((name) => [name, body[name]]));
    const address = {
      id: ctx.world.delivery.nextAddressId++,
      ...texts,
      countryCode: body.countryCode,
    } as DeliveryAddress;
    addressesOf(member.id).push(address);
    return c.json(addressAnswer(address));
  });

  const takeOut = (memberId: number, id: string) => {
    const addresses = addressesOf(memberId);
    const place = addresses.findIndex((address) => String(address.id) === id);
    if (place < 0) throw notFound("address of that id");
    return addresses.splice(place, 1)[0];
  };

  app.delete(`${path}/:id`, (c) => {
    takeOut(ownerOf(c).id, c.req.param("id"));
    return c.json({});
  });

  /** The first address of the list is the selected one. */
  app.post(`${path}/:id/select`, async (c) => {
    const member = ownerOf(c);
    const { shippingZoneId } = await readBody<{ shippingZoneId: unknown }>(c);
    const id = c.req.param("id");
    const address = addressesOf(member.id).find((one) => String(one.id) === id);
    if (!address) throw notFound("address of that id");
    const zone = placeOf(address.zipCode)?.zone;
    need(zone && String(zone.shippingZoneId) === String(shippingZoneId), "shippingZoneId is not the address's zone");
    addressesOf(member.id).unshift(takeOut(member.id, id));
    return c.json({});
  });
}
