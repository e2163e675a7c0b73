import type { BackendContext } from "../../context.ts";
import { pictureUrl } from "../../pictures.ts";
import type { Coupon } from "../../world/coupons.ts";
import { type FavouriteOffer, sectionOf } from "../../world/favourites.ts";
import { productByCode } from "../../world/shopData.ts";
import { compact } from "./record.ts";

const TARGETS = { product: "articulo", group: "agrupacion", purchase: "total_compra", bundle: "lote" };

const saving = ({ euros, percent }: Pick<Coupon, "euros" | "percent">) =>
  percent ? { kind: "%", amount: String(percent) } : { kind: "€", amount: String(euros) };

/** Fields that day offers and savings coupons share. */
function toOffer(coupon: Coupon) {
  const product = productByCode(coupon.products[0]);
  return {
    codigo_vale: coupon.code,
    ncorof: coupon.shortCode,
    referencia: coupon.products[0] ?? "",
    tipo_valor: saving(coupon).kind,
    articulo: { es: coupon.name.es, va: coupon.name.ca },
    txt_es: coupon.conditions.es,
    txt_va: coupon.conditions.ca,
    seccion: product && sectionOf(product),
  };
}

export const toDayOffer = (ctx: BackendContext, coupon: Coupon) => ({
  ...toOffer(coupon),
  extra: formatOf(coupon),
  imgURL: pictureUrl(ctx, coupon.picture),
  importe_descuento: saving(coupon).amount,
  fecha_vigencia: compact(coupon.from),
  fecha_caducidad: compact(coupon.to),
  articulos_lote: coupon.target === "bundle" ? { articulos: coupon.products.map((coddet) => ({ coddet })) } : undefined,
});

export const toSavingsCoupon = (ctx: BackendContext, coupon: Coupon) => ({
  ...toOffer(coupon),
  tipo_vale: TARGETS[coupon.target],
  descripcion_es: coupon.name.es,
  descripcion_va: coupon.name.ca,
  img: pictureUrl(ctx, coupon.picture),
  importe_vale: saving(coupon).amount,
  importe_previo: coupon.minimumPurchase ? String(coupon.minimumPurchase) : undefined,
  fecha_desde: compact(coupon.from),
  fecha_hasta: compact(coupon.to),
  cod_tra: coupon.worker?.code,
  nombre: coupon.worker?.name,
  apellido1: coupon.worker?.surname1,
  apellido2: coupon.worker?.surname2,
});

export const toFavouriteOffer = (ctx: BackendContext, offer: FavouriteOffer) => ({
  referencia: offer.product.code,
  numero_oferta_misfavoritos: offer.number,
  tipo_descuento: "%",
  importe_descuento: String(offer.percent),
  segmentacion: String(offer.reason),
  seccion: sectionOf(offer.product),
  fecha_desde: compact(offer.from),
  fecha_hasta: compact(offer.to),
  articulo: { es: offer.product.es, va: offer.product.ca },
  extra: { es: offer.product.format?.es ?? "", va: offer.product.format?.ca ?? "" },
  imgURL: pictureUrl(ctx, offer.product.pictures[0]),
});

function formatOf({ products, target }: Coupon) {
  const format = target === "product" ? productByCode(products[0])?.format : undefined;
  return { es: format?.es ?? "", va: format?.ca ?? "" };
}
