import { Hono } from "hono";
import type { BackendContext } from "../context.ts";
import { type Banner, type BannerSet, bannerSets } from "../world/banners.ts";
import { SORT_ORDERS } from "../world/shop.ts";
import { bannerPicture, isShape, type Shape } from "./content/bannerPicture.ts";

type Language = "es" | "ca";
type LabelTree = { [segment: string]: LabelTree | string };

const LABELS = [
  ...SORT_ORDERS.map(({ label, es, ca }) => ({ label, es, ca })),
  { label: "header.groups.title", es: "Para cada\nmomento", ca: "Per a cada\nmoment" },
];

/** The texts for the keys in the store's answers. The dots in a key lead down the tree. */
function labelTree(language: Language) {
  const tree: LabelTree = {};
  for (const { label, [language]: text } of LABELS) {
    const segments = label.split(".");
    const leaf = segments.pop() as string;
    let branch = tree;
    for (const segment of segments) {
      branch[segment] ??= {};
      branch = branch[segment] as LabelTree;
    }
    branch[leaf] = text;
  }
  return tree;
}

const SHAPE_OF_PLACE: Record<string, Shape> = { appHomeBanner: "home", ProductSubstitutionAppGrid: "card" };

/** Content that the chain edits for its web and app: banners and label sets. */
export function contentService(ctx: BackendContext) {
  const app = new Hono();

  app.get("/labels/es_ES.json", (c) => c.json(labelTree("es")));
  app.get("/labels/vl_ES.json", (c) => c.json(labelTree("ca")));

  const setAnswer = (code: string, set: BannerSet, language: Language) => {
    const bannerAnswer = ({ key, title, subtitle, link }: Banner) => ({
      type: link.type,
      title: { text: title[language].replace("\n", " "), color: "#3A3A41", size: "M" },
      subtitle: { text: subtitle[language] },
      image: { src: `${ctx.baseUrl}/content/banners/${SHAPE_OF_PLACE[code] ?? "strip"}/${language}/${key}.png` },
      action: { text: title[language].replace("\n", " "), link },
    });
    return {
      code,
      languageId: language === "ca" ? "vl" : "es",
      redirects: set.redirects ?? {},
      shopProducts: set.shopProducts ?? [],
      analytics: { id: `${code}-${set.banners[0].key}`, promotion: set.banners[0].title.es.replace("\n", " ") },
      startPosition: set.startPosition,
      components: [{ type: "slider", components: set.banners.map(bannerAnswer) }],
    };
  };

  app.get("/site/api/V1.0/cms/static-content/list/:code", (c) => {
    const { login, lang, category, groupCode, landingCode } = c.req.query();
    const code = c.req.param("code");
    if ((login !== "true" && login !== "false") || (lang !== "es" && lang !== "vl"))
      return c.json({ message: 'login must be "true" or "false" and lang "es" or "vl"' }, 400);
    const sets = bannerSets({ isMember: login === "true" })[code];
    if (!sets) return c.json({ message: `There is no banner place "${code}"` }, 404);
    const set = sets[groupCode || category || landingCode || ""] ?? sets[""];
    return c.json(set ? [setAnswer(code, set, lang === "vl" ? "ca" : "es")] : []);
  });

  app.get("/banners/:shape/:language{es|ca}/:file", (c) => {
    const { shape, language, file } = c.req.param();
    const sets = [true, false].flatMap((isMember) => Object.values(bannerSets({ isMember })).flatMap(Object.values));
    const banner = sets.flatMap((set: BannerSet) => set.banners).find(({ key }) => `${key}.png` === file);
    if (!banner || !isShape(shape)) return c.notFound();
    return c.body(bannerPicture(banner, language as Language, shape), 200, {
      "Content-Type": "image/png",
      "Cache-Control": "public, max-age=86400",
    });
  });

  return app;
}
