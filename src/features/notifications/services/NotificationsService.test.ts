import { TargetOneManthan } from "#/core/analytics/TargetOneManthan";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { NotificationsSliceActions } from "../model/NotificationsReducer";
import { NotificationsService } from "./NotificationsService";

const { updateNotifications, setNotificationAsRead, removeNotification } = NotificationsService;
const held = () => AppStore.getState().NotificationsReducer;
const LIST = "POST /api/customers/list_notifications";
const READ = "GET /api/customers/{code}/notification_read/{id}";

describe("the notification centre", () => {
  const backend = useDevBackend();
  const postNotification = jest.spyOn(TargetOneManthan, "postNotification").mockRejectedValue("no answer");

  beforeEach(() => AppStore.dispatch(NotificationsSliceActions.onResetReducer()));

  async function load() {
    await startSession(backend);
    await updateNotifications();
    return held().notifications;
  }

  it("marks as read at the panel, and reports the opening to the personalisation service", async () => {
    const unread = (await load()).filter(({ read }) => !read);
    expect([unread.length > 1, held().hasNewNotifications]).toEqual([true, true]);
    await setNotificationAsRead(unread[0].id, "crm");
    expect(postNotification.mock.calls).toEqual([["crm"]]);
    expect(held().hasNewNotifications).toBe(true);

    await NotificationsService.setAllNotificationsAsRead();
    expect(backend.callsTo(READ)).toHaveLength(unread.length);
    expect(held().hasNewNotifications).toBe(false);
    await updateNotifications();
    expect(held().hasNewNotifications).toBe(false);
  });

  it("keeps a notification read that was opened while the list was loading", async () => {
    const unread = (await load()).filter(({ read }) => !read);
    const { hasCome, letGo } = backend.holdNext(LIST, { isWorkDone: true });
    const late = updateNotifications();
    await hasCome;
    await setNotificationAsRead(unread[0].id);
    letGo();
    await late;
    expect(held().notifications.filter(({ read }) => !read)).toEqual(unread.slice(1));
  });

  it("stops marking at the first one that the panel refuses", async () => {
    const unread = (await load()).filter(({ read }) => !read);
    backend.failNext(READ, { status: 500 });
    await expect(NotificationsService.setAllNotificationsAsRead()).rejects.toBeTruthy();
    expect(held().notifications.filter(({ read }) => !read)).toEqual(unread);
  });

  it("deletes on this device", async () => {
    const [first, ...others] = await load();
    await removeNotification(first.id);
    await updateNotifications();
    expect(held().notifications).toEqual(others);

    const onChange = jest.fn();
    const unsubscribe = AppStore.subscribe(onChange);
    await NotificationsService.removeAllNotifications();
    unsubscribe();
    // Hundreds of them, drawn anew after each one, would keep the app busy for half a minute.
    expect(onChange).toHaveBeenCalledTimes(1);
    await updateNotifications();
    expect(held()).toEqual({ notifications: [], hasNewNotifications: false });
    await OriginalStorageModel.DeletedNotifications.removeFromStorage();
  });

  it("drops a list that arrives after its member has logged out", async () => {
    await startSession(backend);
    const { hasCome, letGo } = backend.holdNext(LIST);
    const late = expect(updateNotifications()).rejects.toBeDefined();
    await hasCome;
    await startSession(backend, { isVisitor: true });
    letGo();
    await late;
  });

  it("has nothing to mark for a visitor", async () => {
    await startSession(backend, { isVisitor: true });
    await updateNotifications();
    await setNotificationAsRead(1);
    expect(backend.callsTo(READ)).toHaveLength(0);
  });
});
