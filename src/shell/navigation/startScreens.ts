import type { RouteName } from "#/core/navigation/RootParamList";
import type { Load } from "./Load";

/** What a start may show, and what must open without a connection. Everything else stands in `screens.ts`. */
export const startScreens = {
  OBSplashScreen: () => require("#/shell/start/OBSplashScreen").OBSplashScreen,
  NewVersionViewerScreen: () => require("#/shell/prompts/NewVersionViewerScreen").NewVersionViewerScreen,
  RequestNotificationPermissionScreen: () =>
    require("../start/RequestNotificationPermissionScreen").RequestNotificationPermissionScreen,
  HomeTabStack: () => require("./HomeTabStack").HomeTabStack,
  LoadingModal: () => require("#/ui/modals/LoadingModal").LoadingModal,
  TextModal: () => require("#/ui/modals/TextModal").TextModal,
  DecisionModal: () => require("#/ui/modals/DecisionModal").DecisionModal,
  ErrorDialogModal: () => require("#/ui/modals/ErrorDialogModal").ErrorDialogModal,
  GeneralConnectionErrorModal: () => require("#/ui/modals/GeneralConnectionErrorModal").GeneralConnectionErrorModal,
} satisfies Partial<Record<RouteName, Load>>;
