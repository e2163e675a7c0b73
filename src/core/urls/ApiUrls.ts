import { chainUrls } from "./chainUrls";
import { contentUrls } from "./contentUrls";
import { memberUrls } from "./memberUrls";
import { onlineStoreUrls } from "./onlineStoreUrls";

/**
 * The address of every back-end call, by the name of the operation. Builders take plain values and encode them; what a
 * caller adds to an address itself, it encodes too.
 */
export const ApiUrls = { ...memberUrls, ...onlineStoreUrls, ...chainUrls, ...contentUrls };
