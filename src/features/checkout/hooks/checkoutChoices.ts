import { useAppSelector } from "#/core/state/AppStore";
import { CommonUtils } from "#/ui/format/CommonUtils";

/** The delivery slot chosen for the order. */
export const useDeliveryScheduleSelectedInfo = () => ({
  deliveryScheduleSlotSelected: useAppSelector((state) => state.ShoppingCarReducer.deliveryScheduleSlotSelected),
});

/** Whether the member accepts replacements, and a call of the store about the order. */
export const useIsContactAllowInPurchase = () => useAppSelector((state) => state.ShoppingCarReducer.isContactAllow);

/** The phone on which the online store reaches the member. */
export const useUserTolPhone = () => useAppSelector((state) => state.TolUserDataReducer.personalInfo.phone1);

/** To whom an invoice is made out. */
export function useUserTolInvoiceData() {
  const billingInfo = useAppSelector((state) => state.TolUserDataReducer.billingInfo);
  return {
    cif: billingInfo?.cif ?? "",
    socialReason: billingInfo?.businessName ?? "",
    address: CommonUtils.formatCompleteAddressAlt(billingInfo?.billingAddress),
  };
}
