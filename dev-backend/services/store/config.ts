import type { BackendContext } from "../../context.ts";
import { drawingUrl } from "../../pictures.ts";
import { PICTURE_SIZES } from "./productAnswer.ts";

/** How far a placed order can be extended: different products, and quantity steps of one. */
export const AP_MODE = { enabled: true, linesLimit: 20, intervalsLimit: 10 };

/** The file that the store publishes for its own web and app. */
export const storeConfig = (ctx: BackendContext) => ({
  params: {
    general: {
      apMode: AP_MODE,
      header: {
        panelLeft: { groups: { title: "header.groups.title", iconUrl: drawingUrl(ctx, "served-salad") } },
      },
    },
  },
  app: { api: { images: PICTURE_SIZES } },
});
