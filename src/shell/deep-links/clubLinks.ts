/*
 * Leads a member from a link to the screens of the club, such as favourites, vouchers, bookings
 * and the channel change. The caller picks a function by a piece of the link's text, and most of
 * them first check a condition of the member, the period or the link. Where that check fails, a
 * function either shows a modal or opens nothing. A link with a coupon goes through the scanner
 * service, and both outcomes end in the scanner's modal.
 */
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { heldMember } from "#/core/state/heldMember";
import { EChanelCode } from "#/features/account/model/ChannelOption";
import { asUserCheckIfBookingFunctionalityIsAvailable } from "#/features/delivery/use-cases/deliverySlots";
import { FavoritesService } from "#/features/offers/services/FavoritesService";
import { ScannerUtils } from "#/features/offers/services/ScannerUtils";
import { BuildConfig } from "#/platform/buildConfig";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { isLinkTo, removeHTTPS, removeInitialAndFinalBar } from "./linkText";

export const openOffersTab = (screen: string) =>
  navigate(EScreenConstants.HOME_TAB_STACK, { screen: EScreenConstants.MY_OFFERS_TAB_STACK, params: { screen } });

export async function openFavouritesSelection() {
  try {
    const { editable } = await FavoritesService.checkFavoritesPeriod();
    navigate(editable ? EScreenConstants.MIS_FAVORITES_SELECTED_SCREEN : EModalConstants.SELECTION_PERIOD_CLOSED_MODAL);
  } catch (error) {
    // The code itself is what gets thrown here, so it is compared directly. Having no data is no
    // fault of the connection and stays silent.
    if (error !== EServiceErrorCodes.NO_DATA) DialogUtils.showGeneralConnectionErrorModal(error);
  }
}

export async function openBooking() {
  if (await asUserCheckIfBookingFunctionalityIsAvailable()) {
    navigate(EScreenConstants.BOOKING_DELIVERY_SCHEDULES_SCREEN);
  }
}

/** Only members who get the club's letters by post can change to the online channel. */
export function openChannelChange() {
  // Without a held member the left side is undefined, so this also stops a link that comes before
  // the member is there.
  if (heldMember()?.configuracion.codigoCanal !== EChanelCode.ORDINARY) return;
  // The start need not ask the same again.
  OriginalStorageModel.ChangeChanelDialogShowed.saveIntoStorage({ showed: true }).catch(() => {});
  navigate(EScreenConstants.ONLINE_CHANNEL_REQUEST_SCREEN);
}

/** The club's site has one page that is a screen here: the next voucher's. */
export function deepLinkingScreen(link: string) {
  // Both checks mind upper and lower case, although the caller chose this function by the text in
  // lower case: "screen=Proximo" opens nothing.
  if (!isLinkTo(BuildConfig.DEEP_LINKING_HOST3, link) || !link.includes("screen=proximo")) return;
  if (DialogUtils.showMounthShoopingsNotUpdatedModal(heldMember()?.cheque_diario)) return;
  navigate(EScreenConstants.MY_NEXT_VOUCHER_SCREEN);
}

/** What stands before the path of a coupon's page. */
function couponHost(link: string) {
  const { DEEP_LINKING_HOST, DEEP_LINKING_HOST2, DEEP_LINKING_SCHEME2 } = BuildConfig;
  if (isLinkTo(DEEP_LINKING_HOST, link)) return DEEP_LINKING_HOST;
  // The second host is only recognised here; what gets cut off the link later is the scheme that
  // belongs to it.
  return isLinkTo(DEEP_LINKING_HOST2, link) ? DEEP_LINKING_SCHEME2 : undefined;
}

/** Gives the member the coupon of a QR code's page. */
export async function deepLinkingQr(link: string, onRetry: () => void) {
  const host = couponHost(link);
  if (host === undefined) return;
  try {
    const code = await ScannerUtils.readQRCode(removeInitialAndFinalBar(removeHTTPS(link).replace(host, "")));
    AnalyticsEvents.QR.ESCANEA_QR_NO_APP.eventTrack();
    navigate(EModalConstants.SCANNER_MODAL, { success: true, code });
  } catch (error) {
    navigate(EModalConstants.SCANNER_MODAL, { success: false, error, onRetry });
  }
}
