import type { ComponentType } from "react";

/** In development "/?gallery" shows every widget and dialog in its states in place of the app. */
export const DevelopmentPage: ComponentType | undefined =
  __DEV__ && location.search === "?gallery" ? require("./gallery/AppGallery").AppGallery : undefined;
