import { useState } from "react";
import { goBack } from "#/core/navigation/navigationRef";
import type { RouteHandle } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useLoad } from "#/ui/layout/useLoad";
import { useSelectedAddress, useTolUserData } from "../../hooks/useDeliveryAddress";
import type { TolDeliveryAddress } from "../../model/TolDeliveryAddress";
import { TolAddressUtils } from "../../services/TolAddressUtils";
import { asUserGetBookingInfo } from "../../use-cases/deliverySlots";

const addressUtils = TolAddressUtils.getInstance();

function load() {
  asUserGetBookingInfo().catch(() => {});
  return addressUtils.updateUserDeliveryAddresses();
}

export function useMyDirectionsListScreenController(navigation: RouteHandle) {
  const { deliveryAddresses } = useTolUserData();
  const selected = useSelectedAddress();
  const [isBusy, setIsBusy] = useState(false);
  const { isLoading, isRefreshing, reload } = useLoad(load, "", (failure) =>
    DialogUtils.showGeneralConnectionErrorModal(failure, undefined, navigation.goBack),
  );

  const listed = deliveryAddresses.filter(({ shippingAreas }) => shippingAreas?.[0]);
  const isSelected = ({ id }: TolDeliveryAddress) => id === selected?.id;
  const sections = [
    { title: TR(I18nConstants.TR_DIRECCION_DE_ENTREGA_SELECCIONADA), data: listed.filter(isSelected) },
    { title: TR(I18nConstants.TR_OTRAS_DIRECCIONES), data: listed.filter((address) => !isSelected(address)) },
  ].filter(({ data }) => data.length > 0);

  /** Blocks the whole list while a change is being saved. */
  async function change(task: () => Promise<unknown>) {
    setIsBusy(true);
    try {
      await task();
    } catch (failure) {
      if (failure === "ERROR_NO_SELECCIONABLE") DialogUtils.showDialog(TR(I18nConstants.TR_DIRECCION_NO_DISPONIBLE));
      else DialogUtils.showGeneralConnectionErrorModal(failure);
    }
    setIsBusy(false);
  }

  return {
    sections,
    isSelected,
    /** Nothing is known yet. */
    isLoading: isLoading && sections.length === 0,
    isBusy,
    isRefreshing,
    reloading: reload,
    selectAddress: (address: TolDeliveryAddress) => change(() => addressUtils.selectUserDeliveryAddress(address)),
    onRemove({ id }: TolDeliveryAddress) {
      DialogUtils.showCompleteDialog(
        TR(I18nConstants.TR_ESTAS_SEGURO_DE_QUE_QUIERES_BORRAR_TU_DIRECCION_DE_ENTREGA),
        () => {
          goBack();
          change(() => addressUtils.removeDeliveryAddress(id));
        },
      );
    },
  };
}
