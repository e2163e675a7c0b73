import debounce from "es-toolkit/compat/debounce";
import { useEffect, useState } from "react";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import type { CityEntity, ProvinceEntity, StreetEntity, StreetTypeEntry } from "../../model/GeoEntities";
import type { UserAddress, UserEntity } from "../../model/UserEntity";
import { FormsCountryInfoService } from "../../services/FormsCountryInfoService";
import { type AddressFields, choosePlaces, noPlaces, readAddress } from "./addressFields";

const WHOLE_CODE = 5;

const emptyForm = {
  fields: readAddress({}),
  /** The address on the member's record. */
  record: {} as UserAddress,
  places: noPlaces,
};

export type AddressForm = ReturnType<typeof useAddressForm>;
export type AddressFormStateV1 = ReturnType<typeof useAddressFormV1>;
export type AddressFormStateV2 = ReturnType<typeof useAddressFormV2>;

/** What the two forms for a member's address have in common. */
export function useAddressForm() {
  const [{ fields, places }, setForm] = useState(emptyForm);
  /** Goes up to load the places of the same postal code again. */
  const [attempt, setAttempt] = useState(0);
  const [streetTypesList, setStreetTypesList] = useState<StreetTypeEntry[]>([]);
  const { codigoPostal, tipoVia } = fields;
  const hasPlaces = places.codigoPostal === codigoPostal;

  const change = (changes: Partial<AddressFields>) =>
    setForm((form) => ({ ...form, fields: { ...form.fields, ...changes } }));

  const [soon] = useState(() => debounce((run: () => void) => run(), 1000, { leading: true, maxWait: 10_000 }));

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new attempt asks again
  useEffect(() => {
    // An answer counts only while its postal code stands in the form, however late it comes.
    let isWanted = true;
    const service = FormsCountryInfoService.getInstance();

    async function lookUp() {
      if (!isWanted) return;
      try {
        const citiesList = await service.getCity(codigoPostal);
        const provinceList = await service.getProvinces(codigoPostal);
        if (!isWanted) return;
        const found = { codigoPostal, citiesList, provinceList };
        setForm(({ fields, record }) => ({
          fields: { ...fields, ...choosePlaces(found, record) },
          record,
          places: found,
        }));
      } catch {
        if (!isWanted) return;
        setForm((form) => ({ ...form, places: { ...noPlaces, codigoPostal, hasFailed: true } }));
        DialogUtils.showGeneralConnectionErrorModal();
      }
    }

    if (codigoPostal) soon(lookUp);
    return () => {
      isWanted = false;
    };
  }, [codigoPostal, attempt, soon]);

  return {
    ...fields,
    citiesList: hasPlaces ? places.citiesList : [],
    provinceList: hasPlaces ? places.provinceList : [],
    loadingCitiesAndProvincesList: codigoPostal.length === WHOLE_CODE && !hasPlaces,
    change,
    /** Tries again to load the places. Only there when that has failed. */
    askForPlacesAgain:
      hasPlaces && places.hasFailed
        ? () => {
            setForm((form) => ({ ...form, places: noPlaces }));
            setAttempt(attempt + 1);
          }
        : undefined,

    streetTypesList,
    /** The type of the street, with its full name. */
    streetType: streetTypesList.find(({ tipo_via }) => tipo_via === tipoVia?.tipo_via),
    loadStreetTypes: async () => {
      const { data } = await FormsCountryInfoService.getInstance().getStreetType();
      setStreetTypesList(data.tipo_vias);
    },

    /** Also clears town and province, which belonged to the old postal code. */
    setcodigoPostal(text: string) {
      const codigoPostalError = text ? "" : TR(I18nConstants.TR_INTRODUCE_UN_CODIGO_POSTAL_VALIDO);
      const withoutErrors = text.length === WHOLE_CODE ? { poblacionError: "", provinciaError: "" } : {};
      const changes = { codigoPostal: text, codigoPostalError, poblacion: undefined, provincia: undefined };
      setForm(({ fields, record }) => ({
        fields: { ...fields, ...changes, ...withoutErrors },
        record,
        places: noPlaces,
      }));
    },

    setpoblacion: (poblacion: CityEntity) => change({ poblacion, poblacionError: "" }),
    setprovincia: (provincia: ProvinceEntity) => change({ provincia, provinciaError: "" }),
    settipoVia: (tipoVia: StreetTypeEntry) => change({ tipoVia }),

    /** Shows the address on the member's record. */
    resetForm(member?: UserEntity) {
      const record = member?.datosPersonales.direccion ?? {};
      const read = readAddress(record);
      setForm(({ places }) => ({
        // Nothing is looked up again for the same postal code.
        fields: places.codigoPostal === record.codigoPostal ? { ...read, ...choosePlaces(places, record) } : read,
        record,
        places,
      }));
    },

    /** Marks the fields that keep the address from being saved, and tells whether there are none. */
    mandatoryFieldsAreFilled() {
      const { provincia, poblacion, nombreVia } = fields;
      const isWhole = codigoPostal.length >= WHOLE_CODE;
      const errors = {
        codigoPostalError: isWhole ? "" : TR(I18nConstants.TR_INTRODUCE_UN_CODIGO_POSTAL_VALIDO),
        provinciaError: provincia ? "" : TR(I18nConstants.TR_SELECCIONA_UNA_PROVINCIA),
        poblacionError: poblacion ? "" : TR(I18nConstants.TR_SELECCIONA_UNA_POBLACION),
        nombreViaError: nombreVia ? "" : TR(I18nConstants.TR_INTRODUCE_UNA_DIRECCION_VALIDA),
      };
      change(errors);
      return Object.values(errors).every((error) => !error);
    },
  };
}

/** The old member service knows no streets: their names are typed. */
export function useAddressFormV1() {
  const form = useAddressForm();
  const [isLoadingInitialData, setIsLoadingInitialData] = useState(false);
  return {
    ...form,
    isLoadingInitialData,

    setnombreVia(nombreVia: string) {
      const nombreViaError = nombreVia ? "" : TR(I18nConstants.TR_INTRODUCE_UNA_DIRECCION_VALIDA);
      form.change({ nombreVia, nombreViaError });
    },

    /** Loads what the form needs before it can be edited. */
    requestInitialData() {
      setIsLoadingInitialData(true);
      return form.loadStreetTypes().finally(() => setIsLoadingInitialData(false));
    },
  };
}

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
      if (!provincia?.id || !poblacion?.id) return form.askForPlacesAgain?.();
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

    /** The names of the street types only decorate the form: nobody waits for them. */
    async requestInitialData() {
      form.loadStreetTypes().catch(() => {});
    },
  };
}
