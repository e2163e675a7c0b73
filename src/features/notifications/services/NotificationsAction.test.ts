import { waitFor } from "@testing-library/react-native";
import { addListener, removeAllListeners } from "#/core/navigation/eventBus";
import { navigate, routeInFront } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { I18nUtils } from "#/i18n/I18nUtils";
import type { PushPayload } from "#/platform/PushPayload";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { ownProduct } from "../../../../dev-backend/world/shopData";
import { NotificationsAction } from "./NotificationsAction";

jest.mock("#/core/navigation/navigationRef");
jest.mock("#/platform/receiptPass", () => ({ getServicePass: async ({ dni }: { dni: string }) => `pass of ${dni}` }));

/** The routes opened, with their parameters. */
const opened = () => jest.mocked(navigate).mock.calls as unknown as [string, Record<string, unknown>][];

/** Opens a notification and accepts its dialog. */
function accept(additionalData: PushPayload["additionalData"]) {
  NotificationsAction.manageAction({ t: "Hola", alert: "¿Vienes?", additionalData });
  const [[dialog, { onPressAccept }]] = opened();
  expect(dialog).toBe("DecisionModal");
  jest.mocked(navigate).mockClear();
  (onPressAccept as () => void)();
}

const isLoading = () => AppStore.getState().AppLoadingReducer.appIsLoading;

describe("an opened notification", () => {
  const backend = useDevBackend();

  beforeEach(() => jest.clearAllMocks());

  it.each([
    [{ tp: "voucher" }, ["MisChequesScreen", { openAppRating: true }]],
    [{ tp: "check_history" }, ["MisChequesScreen", { openAppRating: false }]],
    [{ tp: "txt", type: "coupons" }, ["MyOffersTabStack", { screen: "MisCuponesAhorroScreen" }]],
    [{ tp: "txt" }, ["HomeTabStack"]],
    [{ tp: "tolproduct" }, ["HomeTabStack"]],
  ])("of %j leads to %j", (data, route) => {
    accept(data);
    expect(opened()).toEqual([route]);
  });

  it.each([
    [{ tp: "tolgroup", element_id: "100" }, ["HomeScreen", "MainStack"]],
    [{ tp: "tolgroup", element_id: "none" }, ["ErrorDialogModal"]],
    [{ tp: "tolcategory", element_id: "99999" }, ["CategorySearchResultListScreen"]],
    [{ tp: "tolcategory", element_id: "none" }, ["GeneralConnectionErrorModal"]],
    [{ tp: "tolproduct", element_id: ownProduct("Horchata de chufa").code }, ["ProductDetailsTabStack"]],
    [{ tp: "tolproduct", element_id: "none" }, ["GeneralConnectionErrorModal"]],
  ])("of %j looks it up and leads to %j", async (data, routes) => {
    await startSession(backend);
    accept(data);
    expect(isLoading()).toBe(true);
    await waitFor(() => expect(isLoading()).toBe(false));
    expect(opened().map(([name]) => name)).toEqual(routes);
  });

  it("is marked as read in the notification centre", async () => {
    await startSession(backend);
    NotificationsAction.manageAction({ additionalData: { tp: "txt", id: 100 } });
    await waitFor(() => expect(backend.callsTo("POST /api/customers/list_notifications")).toHaveLength(1));
    expect(backend.callsTo("GET /api/customers/{code}/notification_read/100")).toHaveLength(1);
  });

  it("of a receipt opens the receipt with the member's pass, even if it has a link", async () => {
    await startSession(backend);
    accept({ tp: "ticket", element_id: "55", url: "https://example.com" });
    const document = backend.world.members[0].document;
    await waitFor(() =>
      expect(opened()).toEqual([["TicketsDetailScreen", { nmtPass: `pass of ${document}`, ticket: "55" }]]),
    );
  });

  it("is shown in Valencian as far as it is translated", () => {
    I18nUtils.setLocale("ca");
    NotificationsAction.manageAction({
      t: "Hola",
      t_cat: "",
      alert: "¿Vienes?",
      alert_cat: "Véns?",
      additionalData: {},
    });
    I18nUtils.setLocale("es");
    expect(opened()[0][1]).toMatchObject({ title: "Hola", text: "Véns?" });
  });

  it("of a counter turn is passed on to the turn's screen, and is never marked as read", () => {
    const hear = jest.fn();
    addListener("TicketNotification", hear);
    const turn = { tp: "turno", id: 100, branchId: 3, CategoryId: "PES", LastTicketCall: "P12", mute: true };
    NotificationsAction.manageAction({ additionalData: turn });
    expect(hear).not.toHaveBeenCalled();
    jest.mocked(routeInFront).mockReturnValueOnce({ name: "TurnRequestScreen", key: "" });
    NotificationsAction.manageAction({ additionalData: turn });
    removeAllListeners("TicketNotification");
    expect(hear).toHaveBeenCalledWith(expect.objectContaining({ shopId: 3, sectionId: "PES", lastTicketCall: "P12" }));
    expect(opened()).toEqual([]);
    expect(backend.calls).toEqual([]);
  });
});
