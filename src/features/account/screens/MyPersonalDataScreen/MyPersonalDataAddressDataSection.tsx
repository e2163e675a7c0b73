import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AddressFormV1 } from "../../components/address/AddressFormV1";
import { AddressFormV2 } from "../../components/address/AddressFormV2";
import type { useAddressFormV1 } from "../../components/address/useAddressFormV1";
import type { useAddressFormV2 } from "../../components/address/useAddressFormV2";
import { FormSection } from "./FormSection";

type Props = {
  addressFormV1: ReturnType<typeof useAddressFormV1>;
  addressFormV2: ReturnType<typeof useAddressFormV2>;
  editMode: boolean;
};

export function MyPersonalDataAddressDataSection({ addressFormV1, addressFormV2, editMode }: Props) {
  return (
    <FormSection title={TR(I18nConstants.TR_DIRECCION)}>
      {RemoteConfig.getUseNewAPIVersion() ? (
        <AddressFormV2 addressForm={addressFormV2} disabled={!editMode} />
      ) : (
        <AddressFormV1 addressForm={addressFormV1} disabled={!editMode} />
      )}
    </FormSection>
  );
}
