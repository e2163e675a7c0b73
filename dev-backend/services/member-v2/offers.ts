import type { BackendContext } from "../../context.ts";
import { pictureUrl } from "../../pictures.ts";
import type { Coupon } from "../../world/coupons.ts";
import { type FavouriteOffer, sectionOf } from "../../world/favourites.ts";
import { productByCode, type ShopProduct } from "../../world/shopData.ts";

const TARGETS = { product: 0, group: 1, purchase: 2, bundle: 3 };

export function toDayOffer(ctx: BackendContext, coupon: Coupon) {
  const products = coupon.products.flatMap((code) => productByCode(code) ?? []);
  const [first] = products;
  return {
    tipo_descuento: coupon.percent ? "%" : "€",
    importe_descuento: coupon.percent ?? coupon.euros,
    promovil: { vale: coupon.code, vale_corto: coupon.shortCode },
    descripcion: coupon.name.es,
    descripcion_va: coupon.name.ca,
    txt_es: coupon.conditions.es,
    txt_va: coupon.conditions.ca,
    descripcion2: first.format?.es ?? "",
    descripcion2_va: first.format?.ca ?? "",
    imagen: pictureUrl(ctx, coupon.picture),
    fecha_desde: coupon.from,
    fecha_hasta: coupon.to,
    articulo: {
      codigo_seccion: sectionOf(first),
      descripcion_etiqueta_articulo: first.es,
      articulos_lote:
        coupon.target === "bundle" ? products.map(({ code }) => ({ articulo: { codigo_articulo: code } })) : undefined,
    },
  };
}

export const toSavingsCoupon = (ctx: BackendContext, coupon: Coupon) => ({
  tipo_codigo_marketing: TARGETS[coupon.target],
  tipo_valor_marketing: coupon.percent ? 1 : 0,
  importe_vale: coupon.percent ?? coupon.euros,
  importe_previo: coupon.minimumPurchase,
  promovil: { vale: coupon.code, vale_corto: coupon.shortCode, fecha_caducidad: coupon.to },
  descripcion_es: coupon.name.es,
  descripcion_va: coupon.name.ca,
  txt_es: coupon.conditions.es,
  txt_va: coupon.conditions.ca,
  imagen: pictureUrl(ctx, coupon.picture),
  fecha_desde: coupon.from,
  cod_tra: coupon.worker?.code,
  nombre: coupon.worker?.name,
  apellido1: coupon.worker?.surname1,
  apellido2: coupon.worker?.surname2,
});

export const toFavouriteOffer = (ctx: BackendContext, offer: FavouriteOffer) => ({
  numero_oferta_misfavoritos: offer.number,
  tipo_descuento: "%",
  importe: offer.percent,
  segmentacion: offer.reason,
  imagen: pictureUrl(ctx, offer.product.pictures[0]),
  fecha_desde: offer.from,
  fecha_hasta: offer.to,
  mis_favoritos_articulo: {
    descripcion_es: offer.product.es,
    descripcion_va: offer.product.ca,
    articulo: { codigo_articulo: offer.product.code, codigo_seccion: sectionOf(offer.product) },
  },
});

/** A product that can be chosen as a favourite. */
export const toSelectable = (ctx: BackendContext, product: ShopProduct) => ({
  id_seleccion_favoritos_maestro: product.id,
  seleccionFavoritosMaestro: {
    descripcion_es: product.es,
    descripcion_va: product.ca,
    imagen: pictureUrl(ctx, product.pictures[0]),
    articulo: { codigo_articulo: product.code, codigo_seccion: sectionOf(product) },
  },
});
