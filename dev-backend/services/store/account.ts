import type { Hono } from "hono";
import type { BackendContext } from "../../context.ts";
import type { Member } from "../../world/members.ts";
import { SORT_ORDERS } from "../../world/shop.ts";
import { documentKey } from "../../world/storeCoupons.ts";
import { readBody } from "../readBody.ts";
import { addressAnswer } from "./addresses.ts";
import { createStoreToken, need, ownerOf, type StoreEnv, StoreRefusal } from "./protocol.ts";

/** The two logins: with the identity provider's tokens, or with document and password digest. */
export function loginRoutes(app: Hono<StoreEnv>, ctx: BackendContext) {
  const answer = (member: Member | undefined) => {
    if (!member) throw new StoreRefusal(403, "The login data are not those of a member");
    return { ...createStoreToken(member), token_type: "Bearer" };
  };

  app.post("/V1.0/account/externaltoken", async (c) => {
    const { externalToken, refreshToken } = await readBody<{ externalToken: string; refreshToken: string }>(c);
    need(
      typeof externalToken === "string" && typeof refreshToken === "string",
      "externalToken and refreshToken are needed",
    );
    return c.json(answer(ctx.members.byToken("access", externalToken)));
  });

  app.post("/V3.0/account/token", async (c) => {
    const isForm = c.req.header("Content-Type")?.startsWith("application/x-www-form-urlencoded");
    need(isForm, "The body must be form-encoded");
    const form = new URLSearchParams(await c.req.text());
    need(
      form.get("grant_type") === "password" && form.get("client_id") === "vhg-td",
      "grant_type or client_id is wrong",
    );
    const appToken = c.req.header("Authorization")?.replace(/^Bearer ?/, "");
    if (appToken !== String(ctx.world.remoteConfig.api_login_tol_token))
      throw new StoreRefusal(401, "The app's own token is wrong");
    return c.json(answer(ctx.members.byDigest(form.get("username") ?? "", form.get("password") ?? "")));
  });
}

function userAnswer({ world }: BackendContext, member: Member) {
  const { address } = member;
  return {
    userId: member.id,
    userName: documentKey(member),
    email: member.email,
    deliveryAddresses: (world.delivery.addresses[member.id] ?? []).map(addressAnswer),
    personalInfo: {
      phone1: world.delivery.contactPhones[member.id] ?? member.mobile,
      phone2: member.phone,
      name: member.name,
      surname1: member.surname1,
      surname2: member.surname2,
      birthday: member.birthday,
      document: member.document,
      documentType: "NIF",
      gender: member.sex,
      nationality: address.countryCode,
      loyaltyMemberCode: member.code,
      partner: 1,
      freelance: false,
    },
    personalAddress: {
      id: member.id,
      countryCode: Number(address.countryCode),
      operationalPoint: null,
      streetType: address.streetType,
      street: address.street,
      streetAnnex: address.annex,
      number: Number.parseInt(address.number, 10) || 0,
      stair: address.stair,
      floor: address.floor,
      letter: address.door,
      zipCode: address.postalCode,
      city: address.town,
      region: address.province,
    },
    billingInfo: billingOf(member),
    tolApplicationPreferences: {
      wantInvoice: !!billingOf(member),
      wantSms: true,
      wantEmail: true,
      allowConnectOnBehalfOf: member.allowsConnectOnBehalf,
      allowReplacement: 1,
      wantNewsletter: member.refusesCommunications ? 0 : 1,
      wantCustomRecomendations: member.refusesSegmentation ? 0 : 1,
      allowUseConditions: 1,
      deliveryType: "D",
      observations: "",
      returnsBlocked: "",
    },
    paymentDataInfo: null,
    enabled: true,
    userType: "PARTNER",
    recallToken: "",
    couponsUpdateDate: "",
    growingCheckUpdateDate: "",
    presentCheckUpdateDate: "",
  };
}

/** Joan buys for his workshop as well and may ask for invoices. */
const billingOf = ({ document, surname1, address }: Member) =>
  document === "23456789D"
    ? {
        cif: "B12904417",
        businessName: `Fusteria ${surname1}, S. L.`,
        billingAddress: {
          streetType: "Calle",
          street: "dels Fusters",
          number: "7",
          stair: "",
          floor: "",
          letter: "",
          zipCode: address.postalCode,
        },
      }
    : null;

export function accountRoutes(app: Hono<StoreEnv>, ctx: BackendContext) {
  app.get("/V1.0/user/:userId", (c) => c.json(userAnswer(ctx, ownerOf(c))));

  app.put("/V1.0/user/:userId", async (c) => {
    const member = ownerOf(c);
    const { personalInfo } = await readBody<{ personalInfo: { phone1?: unknown } }>(c);
    const phone = personalInfo?.phone1;
    need(typeof phone === "string" && /^\+?[\d ]{9,15}$/.test(phone), "personalInfo.phone1 must be a telephone number");
    ctx.world.delivery.contactPhones[member.id] = phone;
    return c.json({});
  });

  app.get("/V1.0/user/:userId/segmentation", (c) => {
    const { of } = ctx.world.coupons;
    return c.json(of[ownerOf(c).id].length ? [{ code: "HOGAR" }, { code: "FRESCOS" }] : []);
  });

  app.get("/V1.0/catalog/orders", (c) => {
    const { language } = c.get("caller");
    return c.json(SORT_ORDERS.map(({ id, label, [language]: description }) => ({ id, label, description })));
  });
}
