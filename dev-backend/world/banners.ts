import { ownProduct, type Text } from "./shopData.ts";

/** Background colours of the banners: a pale one, and a stronger one behind the pictures. */
export const BANNER_COLOURS = {
  orange: ["#FFEBD6", "#FFDDB3"],
  green: ["#E9F5E1", "#D8EBC6"],
  blue: ["#E5FBFF", "#C4F1FA"],
  pink: ["#FCEDF4", "#F9D9E8"],
} as const;

export type Banner = {
  key: string;
  /** "\n" marks where to break the line if there is room for two. */
  title: Text;
  subtitle: Text;
  /** The keys of one or two of the shop's pictures, the larger one first. */
  pictures: [string, string?];
  colour: keyof typeof BANNER_COLOURS;
  link: { type: "product" | "group" | "category" | "page"; value: string; fallbackUrl?: string };
};

/** A set of banners. Its redirects apply to all of them and take precedence over their own links. */
export type BannerSet = {
  banners: Banner[];
  redirects?: Partial<Record<"category" | "landing" | "group" | "mktCode" | "product", string>>;
  /** Products that a tap adds to the cart. */
  shopProducts?: { product: string; quantity: number }[];
  /** In a product grid, the position of the product before which it is shown. */
  startPosition?: number;
};

const page = (value: string): Banner["link"] => ({ type: "page", value });

const ORCHARD: Banner = {
  key: "orchard",
  title: { es: "Nuestra huerta", ca: "La nostra horta" },
  subtitle: { es: "Verdura de temporada, cada día", ca: "Verdura de temporada, cada dia" },
  pictures: ["lettuce", "carrot"],
  colour: "green",
  link: { type: "category", value: "1120" },
};
const FRUIT: Banner = {
  key: "fruit",
  title: { es: "Sabor a\nfruta de aquí", ca: "Sabor a\nfruita d’ací" },
  subtitle: { es: "Recién llegada de la huerta", ca: "Acabada d’arribar de l’horta" },
  pictures: ["watermelon", "cherries"],
  colour: "orange",
  link: { type: "category", value: "1110" },
};
const SHARING: Banner = {
  key: "sharing",
  title: { es: "Domingo\nde paella", ca: "Diumenge\nde paella" },
  subtitle: { es: "Todo para compartir la mesa", ca: "Tot per a compartir la taula" },
  pictures: ["paella", "served-salad"],
  colour: "blue",
  link: { type: "group", value: "100" },
};
const VOUCHER: Banner = {
  key: "voucher",
  title: { es: "Tu Cheque\nte espera", ca: "El teu Xec\nt’espera" },
  subtitle: { es: "Úsalo en tu próxima compra", ca: "Usa’l en la teua pròxima compra" },
  pictures: ["offer-voucher"],
  colour: "pink",
  link: page("voucher"),
};
const ONLINE: Banner = {
  key: "online",
  title: { es: "Tu compra,\nen casa", ca: "La teua compra,\na casa" },
  subtitle: { es: "Elige día y hora de entrega", ca: "Tria dia i hora d’entrega" },
  pictures: ["milk-whole", "sliced-bread"],
  colour: "pink",
  link: page("tol"),
};
const COUPONS: Banner = {
  key: "coupons",
  title: { es: "Cupones para ti", ca: "Cupons per a tu" },
  subtitle: { es: "Mira lo que puedes ahorrar hoy", ca: "Mira el que pots estalviar hui" },
  pictures: ["offer-percent"],
  colour: "blue",
  link: page("coupons"),
};
const CHEESE: Banner = {
  key: "cheese",
  title: { es: "La hora\ndel queso", ca: "L’hora\ndel formatge" },
  subtitle: { es: "Curado, azul o fresco", ca: "Curat, blau o fresc" },
  pictures: ["cheese-wedge", "served-wine"],
  colour: "orange",
  link: { type: "category", value: "2100" },
};
const LEAFLET: Banner = {
  key: "leaflet",
  title: { es: "El folleto del mes", ca: "El fullet del mes" },
  subtitle: { es: "Ofertas en toda la tienda", ca: "Ofertes en tota la botiga" },
  pictures: ["offer-cheaper"],
  colour: "pink",
  link: page("tol"),
};
const CELLAR: Banner = {
  key: "cellar",
  title: { es: "Vinos de nuestra tierra", ca: "Vins de la nostra terra" },
  subtitle: { es: "Bobal, monastrell y moscatel", ca: "Bobal, monastrell i moscatell" },
  pictures: ["wine-red", "served-wine"],
  colour: "pink",
  link: { type: "category", value: "1700" },
};
const PAELLA: Banner = {
  key: "paella",
  title: { es: "Paella en un toque", ca: "Paella en un toc" },
  subtitle: { es: "Añade todo a tu carrito", ca: "Afig-ho tot al teu carret" },
  pictures: ["paella"],
  colour: "orange",
  link: { type: "group", value: "100" },
};
const BREAKFAST: Banner = {
  key: "breakfast",
  title: { es: "Desayuna\nbien", ca: "Desdejuna\nbé" },
  subtitle: { es: "Café, pan y fruta", ca: "Café, pa i fruita" },
  pictures: ["served-coffee", "croissant"],
  colour: "blue",
  link: { type: "group", value: "200" },
};

const amongProducts: BannerSet = { banners: [BREAKFAST], redirects: { mktCode: "ESMORZAR27" }, startPosition: 4 };

/** Banners by their place in the app. Those of lists depend on what the list shows, with "" for all other lists. */
export const bannerSets = ({ isMember }: { isMember: boolean }): Record<string, Record<string, BannerSet>> => ({
  appHomeBanner: { "": { banners: [FRUIT, SHARING, isMember ? VOUCHER : ONLINE] } },
  homeAppBuyZone: { "": { banners: isMember ? [ORCHARD, COUPONS, CHEESE] : [ORCHARD, LEAFLET, CHEESE] } },
  categoryAppGrid: {
    "": { banners: [LEAFLET], redirects: { landing: "f" } },
    "1100": { banners: [ORCHARD], redirects: { mktCode: "HORTA27" } },
    "1700": { banners: [CELLAR], redirects: { mktCode: "CELLER27" } },
  },
  groupAppGrid: {
    "": {
      banners: [PAELLA],
      shopProducts: ["Arroz redondo", "Caldo de paella", "Azafrán en hebras"].map((name) => ({
        product: ownProduct(name).code,
        quantity: 1,
      })),
    },
  },
  landingAppGrid: {
    "": { banners: [CHEESE], redirects: { category: "2100" } },
    n: { banners: [BREAKFAST], redirects: { group: "201" } },
  },
  ProductSubstitutionAppGrid: {
    "": amongProducts,
    "1700": { banners: [CHEESE], redirects: { category: "2100" }, startPosition: 2 },
  },
  bundlesApp: {},
});
