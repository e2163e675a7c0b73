import dayjs from "dayjs";
import { type Context, Hono } from "hono";
import type { BackendContext } from "../context.ts";
import { createToken } from "../members.ts";
import { type Member, TWO_FACTOR_CODE } from "../world/members.ts";
import { countries, placesOf, streetTypes } from "../world/places.ts";
import { shopStores } from "../world/shopData.ts";
import { toDayOffer, toFavouriteOffer, toSavingsCoupon } from "./member-v1/offers.ts";
import { changeRecord, toCurrentVoucher, toPastVoucher, toRecord } from "./member-v1/record.ts";
import { toStore } from "./member-v1/stores.ts";
import { readBody } from "./readBody.ts";
import { storeAt } from "./shops.ts";

type LoginBody = { login?: string; password?: string; ambito?: string; dispositivo?: string; codigo?: number };

/** Reads the fields of a change, all of them texts. They must be both in the body and in the address. */
async function readChange(c: Context) {
  const fields = await readBody<Record<string, string>>(c);
  const wrong = Object.keys(fields).find((name) => fields[name] !== c.req.query(name));
  if (wrong) throw new SyntaxError(`${wrong} must be a text, in the address too`);
  return fields;
}

/** The member service, old generation. Most of its refusals are a 200 whose `success` is false. */
export function memberV1Service(ctx: BackendContext) {
  const app = new Hono<{ Variables: { member: Member } }>();

  app.post("/V1_auth/login_v2", async (c) => {
    if (c.req.header("Authorization") !== ctx.world.remoteConfig.api_login_ruvizi_token)
      return c.json({ success: false, message: "Cliente no autorizado" }, 403);
    const { login, password, ambito, dispositivo, codigo } = await readBody<LoginBody>(c);
    if (typeof login !== "string" || typeof password !== "string" || ambito !== "APP" || !dispositivo)
      return c.json({ success: 0, message: "Faltan login, password, ambito o dispositivo" });

    const member = ctx.members.byDigest(login, password);
    if (!member) return c.json({ success: 0, message: "usuario o contraseña no válidos." });

    const { trustedDevices } = ctx.world.identity;
    const device = `${member.id} ${dispositivo}`;
    if (member.needsCode && !trustedDevices.has(device)) {
      if (codigo === undefined)
        return c.json({ success: 0, message: "Código enviado", data: { code: 10, emailTo: member.email } });
      if (Number(codigo) !== TWO_FACTOR_CODE)
        return c.json({ success: 0, message: "Código incorrecto", data: { code: 16 } });
      trustedDevices.add(device);
    }
    // Rounded up: a token of the day's last second would otherwise have expired when it arrives.
    const secondsLeft = Math.ceil(dayjs().endOf("day").diff(dayjs(), "second", true));
    const token = createToken("daily", member.id, secondsLeft);
    return c.json({ success: 1, data: { ...toRecord(member, ctx.world.vouchers[member.id].progress), token } });
  });

  app.get("/V1_Account/resetPass", (c) =>
    ctx.members.byEmail(c.req.query("mail") ?? "")
      ? c.json({ success: true, message: "" })
      : c.json({ success: false, message: "El mail no pertenece a ningún usuario" }),
  );

  app.get("/V1_shops/getAll", (c) =>
    c.json({ success: true, message: "", data: { success: true, message: "", tiendas: shopStores.map(toStore) } }),
  );
  app.get("/V1_Shops/getShopByIp", (c) => {
    const store = storeAt(c.req.query("ip"));
    return c.json({ success: true, data: { tienda: store ? [{ id: store.id }] : [] } });
  });

  app.use(async (c, next) => {
    const member = ctx.members.byToken("daily", c.req.query("token"));
    if (!member) return c.json({ success: false, message: "El token ha caducado" }, 401);
    c.set("member", member);
    await next();
  });

  app.get("/V1_Account/getSocio", (c) => {
    const member = c.get("member");
    const { vouchers, progress, isPreparing = false } = ctx.world.vouchers[member.id];
    const cheques = vouchers.length ? toCurrentVoucher(vouchers[0]) : undefined;
    return c.json({
      success: true,
      message: "",
      data: { socio: toRecord(member, progress), procesando: isPreparing, cheques },
    });
  });

  app.put("/V1_Account/updateUser", async (c) => {
    const changes = await readChange(c);
    const owner = changes.email && ctx.members.byEmail(changes.email);
    if (owner && owner !== c.get("member")) return c.json({ success: false, message: "El email ya está en uso" });
    changeRecord(c.get("member"), changes);
    return c.json({ success: true });
  });

  app.put("/V1_Account/changePassword", async (c) => {
    const { password = "", newPassword = "" } = await readChange(c);
    const member = c.get("member");
    if (password.toLowerCase() !== member.passwordDigest)
      return c.json({ success: false, message: "ERROR_CONTRASEÑA_ANTERIOR_NO_COINCIDE" });
    if (!/^[0-9a-f]{32}$/i.test(newPassword)) return c.json({ success: false, message: "Contraseña no válida" });
    member.passwordDigest = newPassword.toLowerCase();
    return c.json({ success: true });
  });

  app.get("/V1_Account/getCanalComunicacion", (c) =>
    c.json({
      success: true,
      message: "",
      data: {
        success: true,
        message: "",
        data: [
          { codcan: "1", desc30: "Correo ordinario", desc30_va: "Correu ordinari" },
          { codcan: "3", desc30: "Online", desc30_va: "En línia" },
        ],
      },
    }),
  );
  app.get("/V1_Account/changeCanalComunicacion", (c) => {
    const channel = { 1: "post", 3: "online" }[c.req.query("canal_comunicacion") ?? ""];
    if (!channel) return c.json({ success: false, message: "Canal desconocido" });
    c.get("member").channel = channel as Member["channel"];
    return c.json({ success: true });
  });

  app.get("/V1_account/getCheques", (c) => {
    const { vouchers, isPreparing = false } = ctx.world.vouchers[c.get("member").id];
    return c.json({ success: true, data: { procesando: isPreparing, historico: vouchers.map(toPastVoucher) } });
  });
  app.get("/V1_Account/getRiviroDeduv", (c) => {
    const { growthLines, vouchers } = ctx.world.vouchers[c.get("member").id];
    const month = dayjs(vouchers[0]?.month);
    const lines = growthLines.map(({ id, product, discount, uses }) => ({
      idRiviro_deduv_registro_desglose_productos: String(id),
      codigo_articulo: product.code,
      descripcion_articulo: product.es,
      importe_descuento_acumulado: discount,
      numero_usos_descuento: uses,
      periodo_desde: month.format("YYYYMMDD"),
      periodo_hasta: month.endOf("month").format("YYYYMMDD"),
    }));
    return c.json({ success: true, message: "", data: { success: true, message: "", procesando: false, data: lines } });
  });

  app.get("/V1_Ofertas/ofertastipo", (c) => {
    const { id } = c.get("member");
    const coupons = ctx.world.coupons.of[id].filter(({ isUsed }) => !isUsed);
    const offers = {
      OD: () => coupons.filter(({ kind }) => kind === "day").map((coupon) => toDayOffer(ctx, coupon)),
      OO: () => coupons.filter(({ kind }) => kind === "savings").map((coupon) => toSavingsCoupon(ctx, coupon)),
      CCNEW: () =>
        ctx.world.favourites[id].offers.filter(({ isUsed }) => !isUsed).map((offer) => toFavouriteOffer(ctx, offer)),
    }[c.req.query("tipo") ?? ""];
    return offers
      ? c.json({ success: true, data: { ofertas: offers() } })
      : c.json({ success: false, message: "Tipo de oferta desconocido" });
  });
  app.get("/V1_Ofertas/put_capturaQr", (c) => {
    const result = ctx.world.coupons.capture(c.get("member").id, c.req.query("vale") ?? "");
    if (result === "captured") return c.json({ success: true });
    const message = { known: "Este cupón ya está en tu lista", unknown: "El código no es válido" }[result];
    return c.json({ success: false, data: { data: { message } } });
  });

  app.get("/V1_sistemas/getPaises", (c) => {
    const paises = countries.map(({ code, name }) => ({ codigo_pais: code, descripcion_pais: name }));
    return c.json({ success: true, message: "", data: { paises } });
  });
  app.get("/V1_sistemas/getProvincias", (c) => {
    const names = new Set(placesOf(c.req.query("cp") ?? "").map(({ province }) => province));
    return c.json({ success: true, data: { provincias: [...names].map((name) => ({ nombre_provincia: name })) } });
  });
  app.get("/V1_sistemas/getMunicipios", (c) => {
    const towns = placesOf(c.req.query("cp") ?? "").map(({ town }) => ({ descripcion_municipio: town }));
    return c.json({ success: true, data: { municipios: towns } });
  });
  app.get("/V1_sistemas/getTipoVias", (c) => {
    const tipo_vias = streetTypes.map(({ code, name }) => ({ tipo_via: code, descripcion_social: name }));
    return c.json({ success: true, message: "", data: { tipo_vias } });
  });
  app.get("/V1_sistemas/getAyudas", (c) => c.json({ success: true, data: { ayudas: [] } }));

  return app;
}
