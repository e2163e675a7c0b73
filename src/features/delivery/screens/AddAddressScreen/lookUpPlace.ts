import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { TolAddressUtils } from "../../services/TolAddressUtils";

export type Place = { postalCode: string; province: string; cities: string[] };

const { checkPostalCode, getLocationFromPostalCode } = TolAddressUtils.getInstance();

/**
 * What the store knows of a postal code: the place, or else what is wrong, in one text for the field and one for a
 * dialog. Rejects if the store delivers there, but the place cannot be loaded.
 */
export async function lookUpPlace(zipCode: string): Promise<Place | { error: string; dialog: string }> {
  const answer = await checkPostalCode(zipCode).catch(() => undefined);
  if (!answer?.isValid) {
    const error = TR(
      answer
        ? I18nConstants.TR_ACTUALMENTE_NO_DISPONEMOS_DE_SERVICIO_DE_ENTREGA_PARA
        : I18nConstants.TR_ERROR_NO_SE_HA_PODIDO_RECUPERAR_LA_INFORMACION_DEL_CODIGO_POSTAL,
    );
    return { error, dialog: answer?.message || error };
  }
  const location = await getLocationFromPostalCode(zipCode);
  return {
    // As the store writes it.
    postalCode: location.zipCode,
    province: location.region.name,
    cities: location.cities.map(({ name }) => name),
  };
}
