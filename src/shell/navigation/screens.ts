import type { EModalConstant } from "#/core/navigation/EModalConstants";
import type { EScreenConstant } from "#/core/navigation/EScreenConstants";
import type { Load } from "./Load";
import { storeScreens } from "./storeScreens";

/**
 * The screens of the main stack, but for those of `startScreens.ts`. A screen's code runs when it is first opened, and
 * browsers fetch it after the start, so the start does not grow with the app.
 */
export const mainScreens = {
  ...storeScreens,
  LoginScreen: () => require("#/features/account/screens/LoginRoute").LoginRoute,
  RegisterScreen: () => require("#/features/account/screens/RegisterScreen/RegisterScreen").RegisterScreen,
  StoresFinderScreen: () =>
    require("#/features/stores/screens/StoresFinderScreen/StoresFinderScreen").StoresFinderScreen,
  TurnRequestScreen: () => require("#/features/stores/screens/TurnRequestScreen/TurnRequestScreen").TurnRequestScreen,
  NotificationsScreen: () =>
    require("#/features/notifications/screens/NotificationsScreen/NotificationsScreen").NotificationsScreen,
  MisChequesScreen: () => require("#/features/vouchers/screens/MisChequesScreen/MisChequesScreen").MisChequesScreen,
  MiChequeDetailScreen: () =>
    require("#/features/vouchers/screens/MiChequeDetailScreen/MiChequeDetailScreen").MiChequeDetailScreen,
  SettingsScreen: () => require("#/features/account/screens/SettingsScreen/SettingsScreen").SettingsScreen,
  MyRuviziCardScreen: () =>
    require("#/features/vouchers/screens/MyRuviziCardScreen/MyRuviziCardScreen").MyRuviziCardScreen,
  DescuentosGuardadosScreen: () =>
    require("#/features/offers/screens/DescuentosGuardadosScreen/DescuentosGuardadosScreen").DescuentosGuardadosScreen,
  ImagesViewerScreen: () => require("#/ui/viewer/ImagesViewerScreen").ImagesViewerScreen,
  PreviousMonthFavoritosScreen: () =>
    require("#/features/offers/screens/PreviousMonthFavoritosScreen/PreviousMonthFavoritosScreen")
      .PreviousMonthFavoritosScreen,
  CustomerSupportScreen: () =>
    require("#/features/support/screens/CustomerSupportScreen/CustomerSupportScreen").CustomerSupportScreen,
  MiRiviroDeduvDetailScreen: () =>
    require("#/features/vouchers/screens/MiRiviroDeduvDetailScreen/MiRiviroDeduvDetailScreen")
      .MiRiviroDeduvDetailScreen,
  DeliverySchedulesScreen: () =>
    require("#/features/delivery/screens/DeliverySchedulesScreen/DeliverySchedulesScreen").DeliverySchedulesScreen,
  HelpScreen: () => require("#/features/support/screens/HelpScreen/HelpScreen").HelpScreen,
  MyPersonalDataScreen: () =>
    require("#/features/account/screens/MyPersonalDataScreen/MyPersonalDataScreen").MyPersonalDataScreen,
  AddNewListScreen: () => require("#/features/lists/screens/AddNewListScreen/AddNewListScreen").AddNewListScreen,
  ListDetailsScreen: () => require("#/features/lists/screens/ListDetailsScreen/ListDetailsScreen").ListDetailsScreen,
  SelectListScreen: () => require("#/features/lists/screens/SelectListScreen/SelectListScreen").SelectListScreen,
  SelectCouponGroupProductScreen: () =>
    require("#/features/catalogue/screens/SelectCouponGroupProductScreen/SelectCouponGroupProductScreen")
      .SelectCouponGroupProductScreen,
  MyDirectionsListScreen: () =>
    require("#/features/delivery/screens/MyDirectionsListScreen/MyDirectionsListScreen").MyDirectionsListScreen,
  SearchAddressScreen: () =>
    require("#/features/delivery/screens/SearchAddressScreen/SearchAddressScreen").SearchAddressScreen,
  AddAddressScreen: () => require("#/features/delivery/screens/AddAddressScreen/AddAddressScreen").AddAddressScreen,
  OBAddProductNotesModal: () =>
    require("#/features/cart/screens/OBAddProductNotesModal/OBAddProductNotesModal").OBAddProductNotesModal,
  OBAddProductFilterModal: () =>
    require("#/features/catalogue/screens/OBAddProductFilterModal/OBAddProductFilterModal").OBAddProductFilterModal,
  TicketsScreen: () => require("#/features/vouchers/screens/TicketsScreen/TicketsScreen").TicketsScreen,
  TicketsFilterScreen: () =>
    require("#/features/vouchers/screens/TicketsFilterScreen/TicketsFilterScreen").TicketsFilterScreen,
  TicketsDetailScreen: () =>
    require("#/features/vouchers/screens/TicketsDetailScreen/TicketsDetailScreen").TicketsDetailScreen,
  MyShoppingListScreen: () =>
    require("#/features/orders/screens/MyShoppingListScreen/MyShoppingListScreen").MyShoppingListScreen,
  MyShoppingDetailScreen: () =>
    require("#/features/orders/screens/MyShoppingDetailScreen/MyShoppingDetailScreen").MyShoppingDetailScreen,
  BuySummaryScreen: () => require("#/features/checkout/screens/BuySummaryScreen/BuySummaryScreen").BuySummaryScreen,
  SelectPayMethodScreen: () =>
    require("#/features/checkout/screens/SelectPayMethodScreen/SelectPayMethodScreen").SelectPayMethodScreen,
  BuySummaryHtmlRequestScreen: () =>
    require("#/features/checkout/screens/BuySummaryHtmlRequestScreen/BuySummaryHtmlRequestScreen")
      .BuySummaryHtmlRequestScreen,
  AvatarSelectorScreen: () =>
    require("#/features/account/screens/AvatarSelectorScreen/AvatarSelectorScreen").AvatarSelectorScreen,
  SelectCreditCardScreen: () =>
    require("#/features/checkout/screens/SelectCreditCardScreen/SelectCreditCardScreen").SelectCreditCardScreen,
  SearchScreen: () => require("#/features/catalogue/screens/SearchScreen/SearchScreen").SearchScreen,
  ScannerScreen: () => require("#/features/offers/screens/ScannerScreen/ScannerScreen").ScannerScreen,
  MyNextVoucherScreen: () =>
    require("#/features/vouchers/screens/MyNextVoucherScreen/MyNextVoucherScreen").MyNextVoucherScreen,
  ProductDetailsTabStack: () =>
    require("#/features/catalogue/screens/ProductDetailsTabStack/ProductDetailsTabStack").ProductDetailsTabStack,
  MultiSearchResultsTabStack: () =>
    require("#/features/catalogue/screens/MultiSearchResultsTabStack/MultiSearchResultsTabStack")
      .MultiSearchResultsTabStack,
  SpeechListenerScreen: () =>
    require("#/features/catalogue/screens/SpeechListenerScreen/SpeechListenerScreen").SpeechListenerScreen,
  UserStoredCreditCardsListScreen: () =>
    require("#/features/checkout/screens/UserStoredCreditCardsListScreen/UserStoredCreditCardsListScreen")
      .UserStoredCreditCardsListScreen,
  SmartListDetailsScreen: () =>
    require("#/features/lists/screens/SmartListDetailsScreen/SmartListDetailsScreen").SmartListDetailsScreen,
  SmartListResultsScreen: () =>
    require("#/features/lists/screens/SmartListResultsScreen/SmartListResultsScreen").SmartListResultsScreen,
  MyShoppingAppProductsStoreScreen: () =>
    require("#/features/orders/screens/MyShoppingAppProductsStoreScreen/MyShoppingAppProductsStoreScreen")
      .MyShoppingAppProductsStoreScreen,
  MyShoppingAddProductsCarScreen: () =>
    require("#/features/orders/screens/MyShoppingAddProductsCarScreen/MyShoppingAddProductsCarScreen")
      .MyShoppingAddProductsCarScreen,
  PSD2InfoScreen: () => require("#/features/checkout/screens/PSD2InfoScreen/PSD2InfoScreen").PSD2InfoScreen,
  ZendeskChatRuviziScreen: () =>
    require("#/features/support/screens/ZendeskChatRuviziScreen/ZendeskChatRuviziScreen").ZendeskChatRuviziScreen,
  MisFavoritesSelectedScreen: () =>
    require("#/features/offers/screens/MyNextMonthFavorites/MyNextMonthFavoritesSelectedScreen")
      .MyNextMonthFavoritesSelectedScreen,
  MyNextMonthFavoritesSelectionListScreen: () =>
    require("#/features/offers/screens/MyNextMonthFavorites/MyNextMonthFavoritesCategoriesListScreen")
      .MyNextMonthFavoritesCategoriesListScreen,
  MyNextMonthFavoriteCategoryDetailScreen: () =>
    require("#/features/offers/screens/MyNextMonthFavorites/MyNextMonthFavoriteCategoryDetailScreen")
      .MyNextMonthFavoriteCategoryDetailScreen,
  SelectStreetScreen: () =>
    require("#/features/account/screens/SelectStreetScreen/SelectStreetScreen").SelectStreetScreen,
  OfertaLoteAhorroScreen: () =>
    require("#/features/catalogue/screens/OfertaLoteAhorroScreen/OfertaLoteAhorroScreen").OfertaLoteAhorroScreen,
  WebviewScreen: () => require("#/features/support/screens/WebviewScreen/WebviewScreen").WebviewScreen,
  MultiSearchScreen: () =>
    require("#/features/catalogue/screens/MultiSearchScreen/MultiSearchScreen").MultiSearchScreen,
  ApModeSearchProductsResults: () =>
    require("#/features/orders/screens/ApModeSearchProductsResultsScreen/ApModeSearchProductsResultsScreen")
      .ApModeSearchProductsResultsScreen,
  SimpleProductListScreen: () =>
    require("#/features/catalogue/screens/SimpleProductListScreen/SimpleProductListScreen").SimpleProductListScreen,
  BookingDeliverySchedulesScreen: () =>
    require("#/features/delivery/screens/BookingDeliverySchedulesScreen/BookingDeliverySchedulesScreen")
      .BookingDeliverySchedulesScreen,
  OnlineChannelRequestScreen: () =>
    require("#/features/account/screens/OnlineChannelRequestScreen/OnlineChannelRequestScreen")
      .OnlineChannelRequestScreen,
} satisfies Partial<Record<EScreenConstant, Load>>;

/** The tabs beside the home itself, which comes with the start. */
export const tabs = {
  STORE_IN_TAB_STACK: () => require("./StoreInTabStack").StoreInTabStack,
  MyOffersTabStack: () => require("#/features/offers/screens/MyOffersTabStack/MyOffersTabStack").MyOffersTabStack,
  MyShoppingListsScreen: () =>
    require("#/features/lists/screens/MyShoppingListsScreen/MyShoppingListsScreen").MyShoppingListsScreen,
  ProfileScreen: () => require("#/features/account/screens/ProfileScreen/ProfileScreen").ProfileScreen,
} satisfies Partial<Record<EScreenConstant, Load>>;

/** The modals above the whole app. */
export const modals = {
  AddExtraIdentificationModal: () =>
    require("#/features/account/modals/AddExtraIdentificationModal").AddExtraIdentificationModal,
  RecoverPasswordModal: () => require("#/features/account/modals/RecoverPasswordModal").RecoverPasswordModal,
  SetPostalCodeModal: () => require("#/features/delivery/modals/SetPostalCodeModal").SetPostalCodeModal,
  RegistrationRequiredModal: () =>
    require("#/features/account/modals/RegistrationRequiredModal").RegistrationRequiredModal,
  ActivateNFCModal: () => require("#/features/vouchers/modals/ActivateNFCModal").ActivateNFCModal,
  ChooseFavoritesProductsModal: () =>
    require("#/features/offers/modals/ChooseFavoritesProductsModal").ChooseFavoritesProductsModal,
  CanjearChequeModal: () => require("#/features/vouchers/modals/CanjearChequeModal").CanjearChequeModal,
  ActivateWiFiModal: () => require("#/features/stores/modals/TurnModals").ActivateWiFiModal,
  ActivateNotificationsModal: () =>
    require("#/features/notifications/modals/ActivateNotificationsModal").ActivateNotificationsModal,
  ConfirmTurnModal: () => require("#/features/stores/modals/TurnModals").ConfirmTurnModal,
  InfoTurnModal: () => require("#/features/stores/modals/TurnModals").InfoTurnModal,
  SegmentationGroupInfoModal: () =>
    require("#/features/offers/modals/SegmentationGroupInfoModal").SegmentationGroupInfoModal,
  SelectionPeriodClosedModal: () =>
    require("#/features/offers/modals/SelectionPeriodClosedModal").SelectionPeriodClosedModal,
  ChangePasswordModal: () => require("#/features/account/modals/ChangePasswordModal").ChangePasswordModal,
  OBAddProductsIntoListModal: () =>
    require("#/features/lists/modals/OBAddProductsIntoListModal").OBAddProductsIntoListModal,
  OBChangesInListQuestionModal: () =>
    require("#/features/lists/modals/OBChangesInListQuestionModal").OBChangesInListQuestionModal,
  NotificationDetailModal: () =>
    require("#/features/notifications/modals/NotificationDetailModal").NotificationDetailModal,
  EndShoppingModal: () => require("#/features/checkout/modals/EndShoppingModal").EndShoppingModal,
  NeedUpdateModal: () => require("#/shell/prompts/NeedUpdateModal").NeedUpdateModal,
  UserIssuesModal: () => require("#/features/account/modals/UserIssuesModal").UserIssuesModal,
  ScannerModal: () => require("#/features/offers/modals/ScannerModal").ScannerModal,
  NoAddedCouponForConditionModal: () =>
    require("#/features/cart/modals/NoAddedCouponForConditionModal").NoAddedCouponForConditionModal,
  ContactDataForShoppingModal: () =>
    require("#/features/checkout/modals/ContactDataForShoppingModal").ContactDataForShoppingModal,
  InfoTextModal: () => require("#/ui/modals/InfoTextModal").InfoTextModal,
  ShoppingCardRecommendationsModal: () =>
    require("#/features/cart/modals/ShoppingCardRecommendationsModal").ShoppingCardRecommendationsModal,
  AddProductsToMyShoppingInitialAdviceModal: () =>
    require("#/features/orders/modals/AddProductsToMyShoppingInitialAdviceModal")
      .AddProductsToMyShoppingInitialAdviceModal,
  AddProductsToMyShoppingConfirmUpdate: () =>
    require("#/features/orders/modals/AddProductsQuestions").AddProductsToMyShoppingConfirmUpdate,
  AddProductExitSectionModal: () => require("#/features/orders/modals/AddProductsQuestions").AddProductExitSectionModal,
  MyShoppingActionsErrorModal: () =>
    require("#/features/orders/modals/MyShoppingActionsErrorModal").MyShoppingActionsErrorModal,
  CancelDeliveryAdviceModal: () =>
    require("#/features/orders/modals/CancelDeliveryAdviceModal").CancelDeliveryAdviceModal,
  SelectCommunicationChannelModal: () =>
    require("#/features/account/modals/SelectCommunicationChannelModal").SelectCommunicationChannelModal,
  NextVoucherNewsDescriptionModal: () =>
    require("#/features/vouchers/modals/NextVoucherNewsDescriptionModal").NextVoucherNewsDescriptionModal,
  SelectRuviziPaymentMethodModal: () =>
    require("#/features/checkout/modals/SelectRuviziPaymentMethodModal").SelectRuviziPaymentMethodModal,
  AddFavoritesErrorModal: () => require("#/features/offers/modals/AddFavoritesErrorModal").AddFavoritesErrorModal,
  ChangeEcoTicketStateModal: () =>
    require("#/features/account/modals/ChangeEcoTicketStateModal").ChangeEcoTicketStateModal,
  InvoiceAdviceModal: () => require("#/features/checkout/modals/InvoiceAdviceModal").InvoiceAdviceModal,
  DobleFactorModal: () => require("#/features/account/modals/DobleFactorModal").DobleFactorModal,
  DobleFactorErrorModal: () => require("#/features/account/modals/DobleFactorErrorModal").DobleFactorErrorModal,
  NotificationsRequestDecisionModal: () =>
    require("#/features/notifications/modals/NotificationsRequestDecisionModal").NotificationsRequestDecisionModal,
  BookingSuccessModal: () => require("#/features/delivery/modals/BookingModals").BookingSuccessModal,
  BookingTimeOutModal: () => require("#/features/delivery/modals/BookingModals").BookingTimeOutModal,
  BookingTimerInfoExplanationModal: () =>
    require("#/features/delivery/modals/BookingModals").BookingTimerInfoExplanationModal,
  BirthdayModal: () => require("#/features/home/modals/BirthdayModal").BirthdayModal,
  ChangeToEcoTicketRequestModal: () =>
    require("#/features/account/modals/ChangeToEcoTicketRequestModal").ChangeToEcoTicketRequestModal,
  ChangeToEcoTicketRequestSuccessModal: () =>
    require("#/features/account/modals/ChangeToEcoTicketRequestSuccessModal").ChangeToEcoTicketRequestSuccessModal,
} satisfies Partial<Record<EModalConstant, Load>>;
