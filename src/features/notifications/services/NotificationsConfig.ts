import { currentAppState, onAppStateChange } from "#/platform/appState";
import type { PushPayload } from "#/platform/PushPayload";
import { onPushIds, onPushOpened, onPushReceived } from "#/platform/push";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";

/** Opens what a notification is about. */
export interface NotificationsRouter {
  manageAction(payload: PushPayload): unknown;
  /** Takes news of a counter turn, which opens no screen. */
  manageTurn(additionalData: Record<string, unknown>): unknown;
}

const AWAY = ["unknown", "inactive", "background"];

/**
 * Receives notifications. The last one that was opened, or that arrived during the start, is kept until the app can
 * show what it is about.
 */
export class NotificationsConfig {
  playerId?: string;
  private canLaunchNotification = false;
  /** The state last reported. Until the app is first left, nothing is reported. */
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
