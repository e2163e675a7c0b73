/** What the app reads of the online store's configuration file. */
export interface PlindoMasterData {
  params?: {
    general?: {
      /** Adding products to a placed order: how many products, and how many steps of one. */
      apMode?: { enabled?: boolean; linesLimit?: number; intervalsLimit?: number };
      /** The catalogue's section of groups; its title is a key of the label set. */
      header?: { panelLeft?: { groups?: { title?: string; iconUrl?: string } } };
    };
  };
  /** The part of a picture's address that tells its size. */
  app?: { api?: { images?: { SHORT_IMAGE?: string; LARGE_IMAGE?: string; SMALL_IMAGE?: string } } };
}
