import { currentAppState, onAppStateChange } from "#/platform/appState";
import { onPushIds, onPushOpened, onPushReceived, type PushPayload } from "#/platform/push";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";

/** Knows where a notification leads. */
export interface NotificationsRouter {
  manageAction(payload: PushPayload): unknown;
  /** Takes news of a counter turn, which changes no screen by itself. */
  manageTurn(additionalData: Record<string, unknown>): unknown;
}

const AWAY = ["unknown", "inactive", "background"];

/** Hears of notifications, and holds the last one opened until the app can show where it leads. */
export class NotificationsConfig {
  playerId?: string;
  private canLaunchNotification = false;
  /** As last reported: an app that has not been left yet reports nothing. */
  private appState = currentAppState();
  private savedPayload?: PushPayload;
  private subscriptions: (() => void)[] = [];

  constructor(private readonly notificationAction: NotificationsRouter) {}

  addListeners() {
    this.subscriptions = [
      onAppStateChange((state) => this.handleAppStateChange(state)),
      onPushIds(({ userId }) => {
        this.playerId = userId;
      }),
      onPushReceived((payload) => this.onReceived(payload)),
      onPushOpened(({ payload }) => this.onOpened(payload)),
    ];
  }

  removeListeners() {
    for (const unsubscribe of this.subscriptions) unsubscribe();
    this.subscriptions = [];
  }

  /** Tells whether a notification was waiting. */
  launchActions() {
    this.canLaunchNotification = true;
    const payload = this.savedPayload;
    if (!payload) return false;
    this.savedPayload = undefined;
    this.launch(payload);
    return true;
  }

  private onReceived(payload: PushPayload) {
    if (!this.canLaunchNotification) this.onOpened(payload);
    else if (payload.additionalData?.type === "turno") this.notificationAction.manageTurn(payload.additionalData);
  }

  private onOpened(payload: PushPayload) {
    if (this.canLaunchNotification && this.appState === "active") this.launch(payload);
    else this.savedPayload = payload;
  }

  private launch(payload: PushPayload) {
    if (payload.additionalData) this.notificationAction.manageAction(payload);
    else DialogUtils.showNotificationDialog(payload.t, payload.alert);
  }

  private handleAppStateChange(state: string) {
    const hasReturned = AWAY.includes(this.appState) && state === "active";
    if (this.canLaunchNotification && hasReturned) setTimeout(() => this.launchActions(), 0);
    this.appState = state;
  }
}
