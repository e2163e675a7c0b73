import type { Id } from "#/core/model/Id";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { emit } from "#/core/navigation/eventBus";
import { goBack, navigate, routeInFront } from "#/core/navigation/navigationRef";
import { heldMember } from "#/core/state/heldMember";
import { TicketsService } from "#/features/vouchers/services/TicketsService";
import { isValenciano } from "#/i18n/locale";
import { openAddress } from "#/platform/links";
import type { PushPayload } from "#/platform/PushPayload";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { findNotificationTarget } from "./findNotificationTarget";
import { NotificationsService } from "./NotificationsService";

/** What the chain sends along with a notification. */
type PushData = {
  tp?: string;
  /** Tells more about a notification whose `tp` is "txt". */
  type?: string;
  url?: string;
  /** The notification's id in the notification centre. */
  id?: Id;
  crm_id?: string;
  /** What the notification is about: a receipt, product, group or category. */
  element_id?: Id;
  /** A counter of a store, and the tickets called there. */
  branchId?: Id;
  CategoryId?: Id;
  LastTicketCall?: string;
  LastTicketServed?: string;
  LastTicketNoshowed?: string;
  mute?: boolean;
};

const turnOf = ({ branchId, CategoryId, LastTicketCall, LastTicketServed }: PushData) => ({
  shopId: branchId,
  sectionId: CategoryId,
  lastTicketCall: LastTicketCall,
  lastTicketServed: LastTicketServed,
});

const isTurnScreenInFront = () => routeInFront()?.name === EScreenConstants.TURN_REQUEST_SCREEN;

function markAsRead(id: Id, crmId?: string) {
  NotificationsService.setNotificationAsRead(id, crmId)
    .catch(() => {})
    .then(() => NotificationsService.updateNotifications())
    .catch(() => {});
}

/** Leads from an opened push notification to what it is about. */
export const NotificationsAction = {
  manageAction({ t, alert, t_cat, alert_cat, additionalData }: PushPayload) {
    const data = (additionalData ?? {}) as PushData;
    const title = (isValenciano() && t_cat) || t;
    const text = (isValenciano() && alert_cat) || alert;
    const type = (data.tp === "txt" && data.type) || data.tp;

    if (type === "beacon") return;
    if (type === "turno") {
      NotificationsAction.buildTurnScreen({ t: title, alert: text, additionalData });
      return;
    }
    if (data.id) markAsRead(data.id, data.crm_id);
    if (type === "ticket") {
      const showTicket = () => void NotificationsAction.buildTicketScreen(data.element_id);
      DialogUtils.showCompleteNotificationDialog(title, text, showTicket);
    } else if (data.url) {
      const { url } = data;
      const followLink = () => {
        openAddress(url).catch(() => {});
        goBack();
      };
      DialogUtils.showDialog(text, followLink, undefined, true, title);
    } else {
      const showScreen = () => NotificationsAction.buildNotificationScreen(type, data.element_id);
      DialogUtils.showCompleteNotificationDialog(title, text, showScreen);
    }
  },

  /** Tells the screen of counter turns that a number was called, while the app is in front. */
  manageTurn(additionalData: PushData) {
    emit("TicketNotification", turnOf(additionalData));
  },

  buildNotificationScreen(type?: string, element?: Id) {
    // Some pushes write the types with an underscore.
    const kind = type?.replace("_", "-");
    const open = findNotificationTarget(kind, element, { group: { fromHome: true } });
    if (kind === "check-history" || kind === "voucher") {
      navigate(EScreenConstants.MIS_CHEQUES_SCREEN, { openAppRating: kind === "voucher" });
    } else if (open) void open();
    else navigate(EScreenConstants.HOME_TAB_STACK);
  },

  async buildTicketScreen(ticket?: Id) {
    if (!heldMember() || !ticket) return;
    try {
      const nmtPass = await TicketsService.getInstance().getPass();
      navigate(EScreenConstants.TICKETS_DETAIL_SCREEN, { nmtPass, ticket });
    } catch {
      // Without a pass there is no receipt to show.
    }
  },

  buildTurnScreen({ t, alert, additionalData }: PushPayload) {
    const data = (additionalData ?? {}) as PushData;
    if (isTurnScreenInFront()) {
      emit("TicketNotification", { ...turnOf(data), lastTicketNoshowed: data.LastTicketNoshowed });
    }
    if (data.mute === true) return;
    DialogUtils.showCompleteNotificationDialog(t, alert, () => {
      if (!isTurnScreenInFront()) navigate(EScreenConstants.TURN_REQUEST_SCREEN);
    });
  },
};
