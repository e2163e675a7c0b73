import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import { whileLoading } from "#/core/state/whileLoading";
import { TOLProductsService } from "#/features/catalogue/services/TOLProductsService";
import {
  deepLinkingQr,
  deepLinkingScreen,
  openBooking,
  openChannelChange,
  openFavouritesSelection,
  openOffersTab,
} from "./clubLinks";
import { deepLinkingCategory, deepLinkingGroup, deepLinkingLanding, deepLinkingProduct } from "./storeLinks";

type OpenLink = (link: string) => unknown;

/** What a link opens, by a piece of its text in lower case. The first piece that the link contains decides. */
type Links = [text: string, open: OpenLink][];

/** Blocks all touches until a link's screen is open. */
const loading =
  (open: (link: string) => Promise<void>): OpenLink =>
  (link) =>
    whileLoading(() => open(link));

const APP_LINKS: Links = [
  ["/favsel", loading(openFavouritesSelection)],
  ["/fav", () => openOffersTab(EScreenConstants.MIS_FAVORITOS_SCREEN)],
  ["/cah", () => openOffersTab(EScreenConstants.MIS_CUPONES_AHORRO_SCREEN)],
  ["/cheques", () => navigate(EScreenConstants.MIS_CHEQUES_SCREEN)],
  ["/pref", () => navigate(EScreenConstants.SETTINGS_SCREEN)],
  // Too quick for a spinner, unless the online store has yet to tell the delivery address.
  ["/reservar", () => whileLoading(openBooking, !AppStore.getState().TolUserDataReducer.selectedAddress)],
  ["/changetoon", openChannelChange],
];

const WEB_LINKS: Links = [
  ["/p/", deepLinkingProduct],
  ["/c/", deepLinkingCategory],
  ["/app-descuentos-ahorro?", deepLinkingScreen],
  ["/g/", deepLinkingGroup],
  ["/l/", deepLinkingLanding],
  ["/m", () => TOLProductsService.getInstance().openUserMorePurchases()],
];

/** Opens what a link means to a member. `retry` repeats the link. */
export async function openMemberLink(link: string, retry: () => void) {
  const text = link.toLowerCase();
  const links = text.startsWith("devivoz:/") ? [...APP_LINKS, ...WEB_LINKS] : WEB_LINKS;
  const [, open] = links.find(([mark]) => text.includes(mark)) ?? [];
  if (open) await open(link);
  else await whileLoading(() => deepLinkingQr(link, retry));
}
