import type { EModalConstant } from "#/core/navigation/EModalConstants";
import type { EScreenConstant } from "#/core/navigation/EScreenConstants";
import { fetched } from "./fetched";
import { type Load, open } from "./openRoute";

/**
 * The screens of the main stack. A screen's code runs when it is first opened, so the start does not grow with the app.
 */
export const mainScreens = {
  OBSplashScreen: () => require("#/app/start/OBSplashScreen").OBSplashScreen,
  HomeTabStack: () => require("#/app/navigation/HomeTabStack").HomeTabStack,
  LoginScreen: () => require("#/features/account/screens/LoginRoute").LoginRoute,
  RegisterScreen: () => require("#/features/account/screens/RegisterScreen/RegisterScreen").RegisterScreen,
  StoresFinderScreen: open,
  TurnRequestScreen: open,
  NotificationsScreen: fetched(async () => (await import("./gestureScreens")).NotificationsScreen),
  MisChequesScreen: open,
  MiChequeDetailScreen: open,
  SettingsScreen: () => require("#/features/account/screens/SettingsScreen/SettingsScreen").SettingsScreen,
  MyRuviziCardScreen: open,
  DescuentosGuardadosScreen: open,
  ImagesViewerScreen: fetched(async () => (await import("./gestureScreens")).ImagesViewerScreen),
  NewVersionViewerScreen: () => require("#/app/prompts/NewVersionViewerScreen").NewVersionViewerScreen,
  PreviousMonthFavoritosScreen: open,
  SearchProductsScreen: open,
  CustomerSupportScreen: () =>
    require("#/features/support/screens/CustomerSupportScreen/CustomerSupportScreen").CustomerSupportScreen,
  ShoppingCarScreen: open,
  MiRiviroDeduvDetailScreen: open,
  DeliverySchedulesScreen: open,
  HelpScreen: () => require("#/features/support/screens/HelpScreen/HelpScreen").HelpScreen,
  MyPersonalDataScreen: () =>
    require("#/features/account/screens/MyPersonalDataScreen/MyPersonalDataScreen").MyPersonalDataScreen,
  AddNewListScreen: open,
  ListDetailsScreen: open,
  SelectListScreen: open,
  SelectCouponGroupProductScreen: open,
  MyDirectionsListScreen: open,
  SearchAddressScreen: open,
  AddAddressScreen: open,
  OBAddProductNotesModal: open,
  OBAddProductFilterModal: open,
  TicketsScreen: open,
  TicketsFilterScreen: open,
  TicketsDetailScreen: open,
  MyShoppingListScreen: open,
  MyShoppingDetailScreen: open,
  BuySummaryScreen: open,
  SelectPayMethodScreen: open,
  BuySummaryHtmlRequestScreen: open,
  AvatarSelectorScreen: () =>
    require("#/features/account/screens/AvatarSelectorScreen/AvatarSelectorScreen").AvatarSelectorScreen,
  SelectCreditCardScreen: open,
  SearchScreen: open,
  ScannerScreen: open,
  MyNextVoucherScreen: open,
  ProductDetailsTabStack: open,
  MultiSearchResultsTabStack: open,
  SpeechListenerScreen: open,
  UserStoredCreditCardsListScreen: open,
  SmartListDetailsScreen: open,
  SmartListResultsScreen: open,
  MyShoppingAppProductsStoreScreen: open,
  MyShoppingAddProductsCarScreen: open,
  PSD2InfoScreen: () => require("#/features/cart/screens/PSD2InfoScreen/PSD2InfoScreen").PSD2InfoScreen,
  ZendeskChatRuviziScreen: () =>
    require("#/features/support/screens/ZendeskChatRuviziScreen/ZendeskChatRuviziScreen").ZendeskChatRuviziScreen,
  MisFavoritesSelectedScreen: open,
  MyNextMonthFavoritesSelectionListScreen: open,
  MyNextMonthFavoriteCategoryDetailScreen: open,
  SelectStreetScreen: () =>
    require("#/features/account/screens/SelectStreetScreen/SelectStreetScreen").SelectStreetScreen,
  RequestNotificationPermissionScreen: () =>
    require("../start/RequestNotificationPermissionScreen").RequestNotificationPermissionScreen,
  OfertaLoteAhorroScreen: open,
  WebviewScreen: () => require("#/features/support/screens/WebviewScreen/WebviewScreen").WebviewScreen,
  MultiSearchScreen: open,
  CategorySearchResultListScreen: open,
  ApModeSearchProductsResults: open,
  CouponsAndDiscountsScreen: open,
  SimpleProductListScreen: open,
  BookingDeliverySchedulesScreen: open,
  OnlineChannelRequestScreen: () =>
    require("#/features/account/screens/OnlineChannelRequestScreen/OnlineChannelRequestScreen")
      .OnlineChannelRequestScreen,
} satisfies Partial<Record<EScreenConstant, Load>>;

/** The modals above the whole app. */
export const modals = {
  LoadingModal: () => require("#/ui/modals/LoadingModal").LoadingModal,
  AddExtraIdentificationModal: () =>
    require("#/features/account/modals/AddExtraIdentificationModal").AddExtraIdentificationModal,
  RecoverPasswordModal: () => require("#/features/account/modals/RecoverPasswordModal").RecoverPasswordModal,
  SetPostalCodeModal: open,
  RegistrationRequiredModal: () =>
    require("#/features/account/modals/RegistrationRequiredModal").RegistrationRequiredModal,
  ActivateNFCModal: () => require("#/features/vouchers/modals/ActivateNFCModal").ActivateNFCModal,
  ChooseFavoritesProductsModal: () =>
    require("#/features/offers/modals/ChooseFavoritesProductsModal").ChooseFavoritesProductsModal,
  CanjearChequeModal: open,
  ActivateWiFiModal: open,
  ActivateNotificationsModal: () =>
    require("#/features/notifications/modals/ActivateNotificationsModal").ActivateNotificationsModal,
  ConfirmTurnModal: open,
  InfoTurnModal: open,
  SegmentationGroupInfoModal: open,
  SelectionPeriodClosedModal: open,
  ChangePasswordModal: () => require("#/features/account/modals/ChangePasswordModal").ChangePasswordModal,
  OBAddProductsIntoListModal: open,
  OBChangesInListQuestionModal: open,
  NotificationDetailModal: () =>
    require("#/features/notifications/modals/NotificationDetailModal").NotificationDetailModal,
  EndShoppingModal: open,
  NeedUpdateModal: () => require("#/app/prompts/NeedUpdateModal").NeedUpdateModal,
  UserIssuesModal: () => require("#/features/account/modals/UserIssuesModal").UserIssuesModal,
  ScannerModal: open,
  NoAddedCouponForConditionModal: open,
  ContactDataForShoppingModal: open,
  InfoTextModal: () => require("#/ui/modals/InfoTextModal").InfoTextModal,
  ShoppingCardRecommendationsModal: open,
  ErrorDialogModal: () => require("#/ui/modals/ErrorDialogModal").ErrorDialogModal,
  AddProductsToMyShoppingInitialAdviceModal: open,
  AddProductsToMyShoppingConfirmUpdate: open,
  AddProductExitSectionModal: open,
  MyShoppingActionsErrorModal: open,
  CancelDeliveryAdviceModal: open,
  GeneralConnectionErrorModal: () => require("#/ui/modals/GeneralConnectionErrorModal").GeneralConnectionErrorModal,
  SelectCommunicationChannelModal: () =>
    require("#/features/account/modals/SelectCommunicationChannelModal").SelectCommunicationChannelModal,
  TextModal: () => require("#/ui/modals/TextModal").TextModal,
  DecisionModal: () => require("#/ui/modals/DecisionModal").DecisionModal,
  NextVoucherNewsDescriptionModal: () =>
    require("#/features/vouchers/modals/NextVoucherNewsDescriptionModal").NextVoucherNewsDescriptionModal,
  SelectRuviziPaymentMethodModal: open,
  AddFavoritesErrorModal: open,
  ChangeEcoTicketStateModal: () =>
    require("#/features/account/modals/ChangeEcoTicketStateModal").ChangeEcoTicketStateModal,
  InvoiceAdviceModal: open,
  DobleFactorModal: () => require("#/features/account/modals/DobleFactorModal").DobleFactorModal,
  DobleFactorErrorModal: () => require("#/features/account/modals/DobleFactorErrorModal").DobleFactorErrorModal,
  NotificationsRequestDecisionModal: () =>
    require("#/features/notifications/modals/NotificationsRequestDecisionModal").NotificationsRequestDecisionModal,
  BookingSuccessModal: open,
  BookingTimeOutModal: open,
  BookingTimerInfoExplanationModal: open,
  BirthdayModal: () => require("#/features/home/modals/BirthdayModal").BirthdayModal,
  ChangeToEcoTicketRequestModal: () =>
    require("#/features/account/modals/ChangeToEcoTicketRequestModal").ChangeToEcoTicketRequestModal,
  ChangeToEcoTicketRequestSuccessModal: () =>
    require("#/features/account/modals/ChangeToEcoTicketRequestSuccessModal").ChangeToEcoTicketRequestSuccessModal,
} satisfies Partial<Record<EModalConstant, Load>>;
