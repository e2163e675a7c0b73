import type { BackendContext } from "../../context.ts";
import { drawingUrl } from "../../pictures.ts";
import { PICTURE_SIZES } from "./productAnswer.ts";

/** How much can be added to a placed order: the number of different products, and of quantity steps for each. */
export const AP_MODE = { enabled: true, linesLimit: 20, intervalsLimit: 10 };

/** The configuration file that the store publishes for its own web site and app. */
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
