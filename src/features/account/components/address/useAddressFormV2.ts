import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { StreetEntity } from "../../model/GeoEntities";
import { useAddressForm } from "./useAddressForm";

/** The new member service knows the streets of each town: one of them is picked on a screen of its own. */
export function useAddressFormV2() {
  const form = useAddressForm();
  const { codigoPostal, provincia, poblacion } = form;

  return {
    ...form,

    setcodigoPostal(text: string) {
      form.setcodigoPostal(text);
      form.change({ tipoVia: undefined, nombreVia: "" });
    },

    onPressViaName() {
      if (!provincia?.id || !poblacion?.id) return;
      navigate(EScreenConstants.SELECT_STREET_SCREEN, {
        postalCode: codigoPostal,
        provinceId: provincia.id,
        cityId: poblacion.id,
        onSelect: ({ name, type }: StreetEntity) =>
          form.change({
            nombreVia: name,
            nombreViaError: "",
            tipoVia: { tipo_via: type, descripcion_social: type },
          }),
      });
    },
  };
}
