import { useEffect, useEffectEvent, useRef, useState } from "react";
import { Keyboard } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { whenInFront } from "#/core/navigation/whenInFront";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useLoad } from "#/ui/layout/useLoad";
import { useStableCallback } from "#/ui/layout/useStableCallback";
import { TolAddressErrors } from "../../model/TolDeliveryAddress";
import { TolAddressUtils } from "../../services/TolAddressUtils";
import { lookUpPlace } from "./lookUpPlace";

const { addDeliveryAddress, getStreetType, getUserCountryCode } = TolAddressUtils.getInstance();

const NO_FIELDS = {
  streetType: "",
  street: "",
  streetNumber: "",
  stair: "",
  floor: "",
  door: "",
  urbanization: "",
  postalCode: "",
  province: "",
  city: "",
};

export type AddressFields = typeof NO_FIELDS;

const REQUIRED = ["streetType", "street", "streetNumber", "postalCode", "province", "city"] as const;

export function useAddAddressScreenController({ route, navigation }: ScreenProps<"AddAddressScreen">) {
  const { addressSelected, backOnPress } = route.params ?? {};
  const [fields, setFields] = useState({
    ...NO_FIELDS,
    street: addressSelected?.street ?? "",
    postalCode: addressSelected?.zipCode ?? "",
  });
  const [errors, setErrors] = useState<Partial<AddressFields>>({});
  const [isLoading, setIsLoading] = useState(false);
  /** The towns of the postal code that was found last. */
  const [found, setFound] = useState<{ postalCode: string; cities: string[] }>({ postalCode: "", cities: [] });
  /** The postal code that is being looked up. */
  const [asking, setAsking] = useState("");
  const lookUp = useRef<{ zipCode: string; place: Promise<Partial<AddressFields> | undefined> }>(undefined);

  const streetTypes = useLoad(getStreetType, "", (failure) =>
    DialogUtils.showGeneralConnectionErrorModal(failure, undefined, navigation.goBack),
  );

  function fill(next: Partial<AddressFields>) {
    setFields((last) => ({ ...last, ...next }));
    setErrors((last) => ({ ...last, ...Object.fromEntries(Object.keys(next).map((name) => [name, ""])) }));
  }

  function forgetLookUp() {
    lookUp.current = undefined;
    setAsking("");
  }

  async function findPlace(zipCode: string): Promise<Partial<AddressFields> | undefined> {
    const isLatest = () => lookUp.current?.zipCode === zipCode;
    try {
      const place = await lookUpPlace(zipCode);
      if (!isLatest()) return undefined;
      if ("error" in place) {
        setFound({ postalCode: "", cities: [] });
        fill({ province: "", city: "" });
        setErrors((last) => ({ ...last, postalCode: place.error }));
        DialogUtils.showDialog(place.dialog);
        return undefined;
      }
      const { postalCode, province, cities } = place;
      const filled = { postalCode, province, city: cities[0] ?? "" };
      setFound({ postalCode, cities });
      fill(filled);
      return filled;
    } catch (failure) {
      if (isLatest()) DialogUtils.showGeneralConnectionErrorModal(failure);
      return undefined;
    } finally {
      if (isLatest()) forgetLookUp();
    }
  }

  /** Fills in province and town, and gives them if they were found. Only the postal code typed last counts. */
  function checkPostalCode() {
    const zipCode = fields.postalCode.trim();
    if (!zipCode) {
      setErrors((last) => ({ ...last, postalCode: "" }));
      return undefined;
    }
    if (lookUp.current?.zipCode !== zipCode) {
      setAsking(zipCode);
      lookUp.current = { zipCode, place: Promise.resolve(undefined) };
      lookUp.current.place = findPlace(zipCode);
    }
    return lookUp.current.place;
  }

  const isPlaceKnown = found.postalCode === fields.postalCode;

  const checkPrefilled = useEffectEvent(() => void checkPostalCode());
  useEffect(() => {
    checkPrefilled();
    // Closing the form also leaves the field: no dialog about its postal code may follow.
    return () => {
      lookUp.current = undefined;
    };
  }, []);

  async function add(complete: AddressFields, countryCode: number) {
    try {
      await addDeliveryAddress({
        streetType: complete.streetType,
        street: complete.street,
        streetAnnex: complete.urbanization,
        number: complete.streetNumber,
        stair: complete.stair,
        floor: complete.floor,
        letter: complete.door,
        zipCode: complete.postalCode,
        city: complete.city,
        region: complete.province,
        countryCode,
        operationalPoint: "",
      });
      // Waits for the message about products that the new zone does not have: the member reads that first.
      whenInFront(navigation, () =>
        backOnPress ? backOnPress() : navigate(EScreenConstants.MY_DIRECTIONS_LIST_SCREEN),
      );
    } catch (failure) {
      if (failure === TolAddressErrors.NO_VALID_ADDRESS)
        DialogUtils.showDialog(TR(I18nConstants.TR_ACTUALMENTE_NO_DISPONEMOS_DE_SERVICIO_DE_ENTREGA_PARA));
      else DialogUtils.showGeneralConnectionErrorModal(failure);
    }
  }

  /** Stable, as `submit` calls it after a wait: it must also send what was typed meanwhile. */
  const addOrTellMissing = useStableCallback(async (place?: Partial<AddressFields>) => {
    const complete = { ...fields, ...place };
    const missing = REQUIRED.filter((name) => !complete[name].trim());
    const required = TR(I18nConstants.TR_CAMPO_OBLIGATORIO);
    setErrors(({ postalCode }) => ({
      ...Object.fromEntries(missing.map((name) => [name, required])),
      ...(postalCode && { postalCode }),
    }));
    const countryCode = getUserCountryCode();
    if (missing.length === 0 && place && !errors.postalCode && countryCode) await add(complete, countryCode);
  });

  async function submit() {
    Keyboard.dismiss();
    setIsLoading(true);
    // A postal code typed just now must not go out with the former town.
    const isSettled = errors.postalCode || !fields.postalCode.trim() || isPlaceKnown;
    await addOrTellMissing(isSettled ? {} : await checkPostalCode());
    setIsLoading(false);
  }

  return {
    fields,
    errors,
    change(next: Partial<AddressFields>) {
      if ("postalCode" in next) forgetLookUp();
      fill(next);
    },
    streetTypes: streetTypes.answer?.map(({ label }) => label) ?? [],
    isLoadingStreetTypes: streetTypes.isLoading || streetTypes.isRefreshing,
    loadStreetTypes: streetTypes.reload,
    cities: found.cities,
    isPostalCodeLoading: asking !== "",
    onLeavePostalCode: () => {
      if (!isPlaceKnown || !fields.postalCode) checkPostalCode();
    },
    isLoading,
    submit,
  };
}
