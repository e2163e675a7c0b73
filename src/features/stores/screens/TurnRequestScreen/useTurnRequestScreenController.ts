import { useEffect, useEffectEvent, useRef, useState } from "react";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { TargetOneManthan } from "#/core/analytics/TargetOneManthan";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { addListener } from "#/core/navigation/eventBus";
import { navigate } from "#/core/navigation/navigationRef";
import type { RouteHandle } from "#/core/navigation/RootParamList";
import { NetworkUtils } from "#/core/network/NetworkUtils";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { currentAppState, onAppStateChange } from "#/platform/appState";
import { getIpAddress } from "#/platform/network";
import { checkNotificationPermission } from "#/platform/notificationPermission";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useLatestRequest } from "#/ui/layout/useLoad";
import { TaskGetSectionsByShop } from "../../api/turnCalls";
import { followTurn, type Section, type TurnCategory, type TurnEvent, type TurnTicket } from "../../model/Turn";
import { currentDevice, loadTickets } from "../../services/turns";
import { asUserGetStoreByIp } from "../../use-cases/stores";
import { sectionOf } from "./sectionOf";

/** Turns are only for customers in a store, who are on its Wi-Fi. */
function goWifiModal() {
  navigate(EScreenConstants.HOME_SCREEN);
  navigate(EModalConstants.ACTIVATE_WI_FI_MODAL);
}

const goHomeAfter = (text: string) =>
  DialogUtils.showDialog(text, () => navigate(EScreenConstants.HOME_SCREEN), undefined, false);

/** The queue service knows stores by at least four digits. */
const branchOf = (id: string | number) => String(id).padStart(4, "0");

async function askForNotifications() {
  const permission = await checkNotificationPermission().catch(() => undefined);
  // "unavailable": notifications can never come, as in a browser.
  if (permission !== "granted" && permission !== "unavailable") navigate(EModalConstants.ACTIVATE_NOTIFICATIONS_MODAL);
}

export function useTurnRequestScreenController(navigation: RouteHandle) {
  const [shop, setShop] = useState("");
  const [categories, setCategories] = useState<TurnCategory[]>([]);
  const [tickets, setTickets] = useState<TurnTicket[]>([]);
  const [loading, setLoading] = useState(true);
  const latest = useLatestRequest();
  /** Set once the failure has been shown: closing that message must not load the tickets again. */
  const hasFailed = useRef(false);

  async function getTicketsInfo() {
    const isLatest = latest.ask();
    try {
      const held = await loadTickets();
      if (isLatest())
        setTickets((shown) => [...shown.filter(({ device }) => !held.has(device)), ...[...held.values()].flat()]);
    } catch {
      if (!isLatest()) return;
      hasFailed.current = true;
      DialogUtils.showDialog(TR(I18nConstants.TR_NO_SE_HAN_PODIDO_CARGAR_TICKETS));
    }
    if (isLatest()) setLoading(false);
  }

  async function getSections(branch: string, isOpen: () => boolean) {
    try {
      const { resp_status, Category } = await new TaskGetSectionsByShop(branch).executeAsPromise();
      if (!isOpen()) return;
      if (resp_status !== 1) {
        setLoading(false);
        return goHomeAfter(TR(I18nConstants.TR_PEDIR_TURNO_NO_DISPONIBLE));
      }
      setShop(branch);
      setCategories(Category ?? []);
      getTicketsInfo();
      askForNotifications();
    } catch {
      if (!isOpen()) return;
      setLoading(false);
      goHomeAfter(TR(I18nConstants.TR_NO_SE_HAN_PODIDO_CARGAR_LAS_SECCIONES));
    }
  }

  /** Finds the store by the phone's address in its Wi-Fi. */
  async function getShop() {
    const isOpen = latest.ask();
    const address = NetworkUtils._netState?.type === "wifi" ? await getIpAddress().catch(() => "") : "";
    if (!isOpen()) return;
    if (!address || address === "0.0.0.0") {
      setLoading(false);
      return goWifiModal();
    }
    try {
      const { data } = await asUserGetStoreByIp(address);
      if (!isOpen()) return;
      const [store] = data.tienda;
      if (store) return getSections(branchOf(store.id), isOpen);
      setLoading(false);
      goWifiModal();
    } catch (failure) {
      if (!isOpen()) return;
      setLoading(false);
      DialogUtils.showGeneralConnectionErrorModal(failure, undefined, navigation.goBack);
    }
  }

  const open = useEffectEvent(getShop);
  const showTaken = useEffectEvent(() => {
    // Until the turn shows, its counter would offer another one.
    setLoading(true);
    getTicketsInfo();
  });
  const refresh = useEffectEvent(() => {
    if (categories.length > 0 && !loading && !hasFailed.current) getTicketsInfo();
    hasFailed.current = false;
  });

  useEffect(() => {
    AnalyticsEvents.TURNO.TURNO_ACCEDER_SECCIONES.eventTrack();
    TargetOneManthan.postEvent("TURNO_ACCEDER_SECCIONES", { classCode: "" });
    let lastState = currentAppState();
    const endings = [
      addListener("TicketNotification", (event: TurnEvent) => setTickets((held) => followTurn(held, event))),
      addListener("TurnTaken", () => showTaken()),
      onAppStateChange((state) => {
        if (lastState === "background" && state === "active") open();
        lastState = state;
      }),
      // For example when the dialog that takes a turn, or gives it back, has closed.
      navigation.addListener("focus", () => refresh()),
    ];
    open();
    return () => {
      latest.ask();
      for (const end of endings) end();
    };
  }, [navigation, latest]);

  return {
    loading,
    sections: categories.map((category) => sectionOf(category, shop, tickets)),

    async confirmIssueTicket(section: Section) {
      navigate(EModalConstants.CONFIRM_TURN_MODAL, { device: await currentDevice(), shop, section, action: "add" });
    },

    confirmCancelTicket(section: Section) {
      const { device = "", myTicket, lastTicket } = section;
      if (myTicket === lastTicket) DialogUtils.showDialog(TR(I18nConstants.TR_NO_PUEDES_CANCELAR_EL_TURNO_ACTUAL));
      else navigate(EModalConstants.CONFIRM_TURN_MODAL, { device, section, action: "remove" });
    },
  };
}
