export type ZoneOffersPort = {
  /** Loads anew what the chain offers by delivery zone: coupons, favourites and banners. Never fails. */
  reloadZoneOffers(): Promise<void>;
};

/** Follows a change of the delivery address and belongs to the features that hold the offers. */
export let zoneOffersPort: ZoneOffersPort = { reloadZoneOffers: async () => {} };

export function fillZoneOffersPort(port: ZoneOffersPort) {
  zoneOffersPort = port;
}
