import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AddressFormV1, AddressFormV2 } from "../../components/address/AddressForms";
import type { AddressFormStateV1, AddressFormStateV2 } from "../../components/address/useAddressForm";
import { FormSection } from "./FormSection";

type Props = {
  addressFormV1: AddressFormStateV1;
  addressFormV2: AddressFormStateV2;
  editMode: boolean;
};

export function MyPersonalDataAddressDataSection({ addressFormV1, addressFormV2, editMode }: Props) {
  return (
    <FormSection title={TR(I18nConstants.TR_DIRECCION)}>
      {usesNewService() ? (
        <AddressFormV2 addressForm={addressFormV2} disabled={!editMode} />
      ) : (
        <AddressFormV1 addressForm={addressFormV1} disabled={!editMode} />
      )}
    </FormSection>
  );
}
