import { OBAnimateDropdownButtonShoppingCardStatus } from "#/features/cart/components/OBAnimateDropdownButtonShoppingCardStatus";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Screen } from "#/ui/layout/Screen";
import { TopMenuToolbar } from "#/ui/widgets/TopMenuToolbar";
import { BuySummaryAddPaymentMethodSection } from "./BuySummaryAddPaymentMethodSection";
import { BuySummaryAddressSection } from "./BuySummaryAddressSection";
import { BuySummaryContactSection } from "./BuySummaryContactSection";
import { BuySummaryInvoiceSection } from "./BuySummaryInvoiceSection";
import { BuySummaryTermsCheckSection } from "./BuySummaryTermsCheckSection";
import { ShoppingDiscountCounter } from "./ShoppingDiscountCounter";
import { useBuySummaryScreenController } from "./useBuySummaryScreenController";

/** The last step of a purchase: shows all that was chosen for the order, and has the button that places it. */
export function BuySummaryScreen() {
  const controller = useBuySummaryScreenController();
  const { selectedProducts, isLoading, isLoadingCheckout, checkout } = controller;
  if (!selectedProducts) return null;
  return (
    <Screen
      toolbar={<TopMenuToolbar title={TR(I18nConstants.TR_RESUMEN)} />}
      isLoading={isLoading}
      scrolls
      style={{ gap: 15, paddingTop: 10 }}
      panel={
        <OBAnimateDropdownButtonShoppingCardStatus
          selectedProducts={selectedProducts}
          buttonText={TR(I18nConstants.TR_AUTORIZAR_PAGO)}
          isLoading={isLoadingCheckout}
          onPress={checkout}
        />
      }
    >
      <BuySummaryAddressSection />
      <BuySummaryAddPaymentMethodSection
        paymentsMethods={controller.paymentsMethods}
        userCards={controller.userCards}
        onDeleteCard={controller.onDeleteCard}
      />
      <BuySummaryContactSection />
      <BuySummaryInvoiceSection
        showSection={controller.showInvoiceSection}
        isInvoiceActive={controller.isInvoiceActive}
        onChangeValue={controller.setIsInvoiceActive}
      />
      <ShoppingDiscountCounter />
      <BuySummaryTermsCheckSection
        isConditionsAccepted={controller.isConditionsAccepted}
        onChange={controller.setIsConditionsAccepted}
      />
    </Screen>
  );
}
