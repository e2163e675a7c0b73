import dayjs from "dayjs";
import { type Context, Hono } from "hono";
import type { BackendContext } from "../context.ts";
import { monthFromNow } from "../world/days.ts";
import { choose, MOST_FAVOURITES, periodOfSales, sections, selectableProducts } from "../world/favourites.ts";
import type { Member } from "../world/members.ts";
import { countries, findStreets, placesOf, streetTypes } from "../world/places.ts";
import { toDayOffer, toFavouriteOffer, toSavingsCoupon, toSelectable } from "./member-v2/offers.ts";
import { areChannels, changeRecord, toPastVoucher, toRecord } from "./member-v2/record.ts";
import { readBody } from "./readBody.ts";

type Env = { Variables: { member: Member } };

/** The member service, new generation: REST, with the identity provider's access token. */
export function memberV2Service(ctx: BackendContext) {
  const app = new Hono<Env>().basePath("/rest/app");
  const refuse = (c: Context, status: 400 | 404 | 409 | 422, message: string) => c.json({ message }, status);

  app.use(async (c, next) => {
    const member = ctx.members.byToken("access", c.req.header("Authorization")?.match(/^Bearer (.+)$/)?.[1]);
    if (!member) return c.json({ message: "El token ha caducado" }, 401);
    c.set("member", member);
    await next();
  });

  app.get("/socio", (c) => {
    const { vouchers, progress, isPreparing = false } = ctx.world.vouchers[c.get("member").id];
    return c.json({ total: 1, data: toRecord(c.get("member"), vouchers, progress), procesando: isPreparing });
  });
  app.patch("/socio", async (c) => {
    const changes = await readBody<Record<string, unknown>>(c);
    if (changes.canales !== undefined && !areChannels(changes.canales)) return refuse(c, 422, "Canales no válidos");
    const member = c.get("member");
    if (typeof changes.email === "string" && changes.email !== member.email) {
      if (ctx.members.byEmail(changes.email))
        return c.json({ message: "El email ya está en uso", data: { error_reason: ["duplicated_email"] } }, 409);
      member.pendingEmail = changes.email;
    }
    changeRecord(member, changes);
    return c.json({});
  });
  app.get("/emails-pendientes", (c) => {
    const { pendingEmail } = c.get("member");
    return c.json({ data: { pending_emails: pendingEmail ? [{ value: pendingEmail }] : [] } });
  });

  app.get("/cheque-regalo", (c) => {
    const { vouchers, isPreparing = false } = ctx.world.vouchers[c.get("member").id];
    if (!vouchers.length) return refuse(c, 404, "Sin cheques");
    return c.json({ procesando: isPreparing, data: vouchers.map(toPastVoucher) });
  });
  app.get("/riviro-deduv", (c) => {
    const { growthLines, vouchers } = ctx.world.vouchers[c.get("member").id];
    if (!growthLines.length) return refuse(c, 404, "Sin desglose");
    const month = dayjs(vouchers[0].month);
    return c.json({
      procesando: false,
      data: growthLines.map(({ id, product, discount, uses }) => ({
        articulo: { id, codigo_articulo: product.code, descripcion_etiqueta_articulo: product.es },
        importe_descuento_acumulado: discount,
        numero_usos_descuento: uses,
        riviro_deduv: {
          fecha_desde: month.format("YYYY-MM-DD"),
          fecha_hasta: month.endOf("month").format("YYYY-MM-DD"),
        },
      })),
    });
  });

  app.get("/cupones-ahorro", (c) => {
    const coupons = ctx.world.coupons.of[c.get("member").id].filter(({ isUsed }) => !isUsed);
    if (!coupons.length) return refuse(c, 404, "Sin cupones");
    const dayOffers = coupons.filter(({ kind }) => kind === "day").map((coupon) => toDayOffer(ctx, coupon));
    const savings = coupons.filter(({ kind }) => kind === "savings").map((coupon) => toSavingsCoupon(ctx, coupon));
    return c.json({ data: { OH: { data: dayOffers }, CA: { data: savings } } });
  });
  app.get("/captura-qr", (c) => {
    const result = ctx.world.coupons.capture(c.get("member").id, c.req.query("vale") ?? "");
    return c.json({ code: { known: 0, captured: 1, unknown: 2 }[result] });
  });

  app.get("/mis-favoritos", (c) => {
    const { offers } = ctx.world.favourites[c.get("member").id];
    return c.json({ data: offers.filter(({ isUsed }) => !isUsed).map((offer) => toFavouriteOffer(ctx, offer)) });
  });
  app.get("/seleccion-favoritos-periodo", (c) => {
    const date = dayjs(c.req.query("fecha") ?? null);
    if (!date.isValid()) return refuse(c, 422, "Falta la fecha");
    const period = periodOfSales(date.startOf("month"));
    return c.json({
      data: [
        {
          id: period.id,
          favoritos_actuales: chosenIn(c.get("member"), period.selectionFrom)?.size ?? 0,
          favoritos_maximos: MOST_FAVOURITES,
          fecha_seleccion_inicio: period.selectionFrom,
          fecha_seleccion_fin: period.selectionTo,
          fecha_oferta_inicio: period.salesFrom,
          fecha_oferta_fin: period.salesTo,
          literal_fecha_oferta_fin_es: period.name.es,
          literal_fecha_oferta_fin_va: period.name.ca,
        },
      ],
    });
  });

  /** The favourites chosen in the month of a date, if it is this month or the last one. */
  const chosenIn = (member: Member, date = "") => {
    const { chosen, chosenBefore } = ctx.world.favourites[member.id];
    return { [monthFromNow(0).format("YYYY-MM")]: chosen, [monthFromNow(-1).format("YYYY-MM")]: chosenBefore }[
      date.slice(0, 7)
    ];
  };
  app.get("/seleccion-favoritos", (c) => {
    const chosen = chosenIn(c.get("member"), c.req.query("fecha"));
    if (!chosen?.size) return c.json({});
    const products = selectableProducts.filter(({ id }) => chosen.has(id));
    return c.json({
      data: products.map((product) => ({ seleccion_favoritos_articulo_tienda: toSelectable(ctx, product) })),
    });
  });
  app.get("/seleccion-favoritos-productos", (c) =>
    c.json({ data: selectableProducts.map((product) => toSelectable(ctx, product)) }),
  );
  app.put("/seleccion-favoritos-productos", (c) => {
    const result = choose(ctx.world.favourites[c.get("member").id], c.req.query("articulos") ?? "");
    if (result === "full") return refuse(c, 422, "Máximo de favoritos alcanzado");
    return result === "unknown" ? refuse(c, 404, "Artículo desconocido") : c.json({});
  });
  app.delete("/seleccion-favoritos-productos", (c) => {
    const isRemoved = ctx.world.favourites[c.get("member").id].chosen.delete(Number(c.req.query("articulos")));
    return isRemoved ? c.json({}) : refuse(c, 404, "El artículo no estaba elegido");
  });
  app.get("/familias", (c) =>
    c.json({
      data: sections.map(({ id, es, ca }) => ({ codigo_seccion: id, descripcion_es: es, descripcion_va: ca })),
    }),
  );

  app.get("/canales", (c) =>
    c.json({
      data: [
        { codigo: 1, nombre_es: "Correo ordinario", nombre_va: "Correu ordinari" },
        { codigo: 2, nombre_es: "SMS", nombre_va: "SMS" },
        { codigo: 3, nombre_es: "Online", nombre_va: "En línia" },
      ],
    }),
  );
  app.get("/paises", (c) => c.json({ data: countries.map(({ code, name }) => ({ codigo_pais: code, pais: name })) }));
  app.get("/tipo-vias", (c) =>
    c.json({ data: streetTypes.map(({ code, name }) => ({ tipo_via: code, descripcion_social: name })) }),
  );
  app.get("/callejero-cp", (c) => {
    const places = placesOf(c.req.query("codigo_postal") ?? "");
    if (!places.length) return refuse(c, 404, "Código postal desconocido");
    return c.json(
      places.map(({ town, townCode, province, provinceCode }) => ({
        codigoMunicipio: townCode,
        descripcionMunicipio: town,
        provincia: { codigoProvincia: provinceCode, descripcion: province },
      })),
    );
  });
  app.get("/via-tipo", (c) => {
    const { desc_via = "", codigo_postal = "", codigo_municipio } = c.req.query();
    const place = placesOf(codigo_postal).find(({ townCode }) => townCode === codigo_municipio);
    const streets = place ? findStreets(desc_via, place.town) : [];
    return c.json({ item_list: streets.map(({ name, type }) => ({ descVia: name, tipoVia: type })) });
  });

  return app;
}
