import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { Keyboard } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBack, isRouteActive } from "#/core/navigation/navigationRef";
import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { TaskTolGetUser } from "#/core/requests/storeUserCalls";
import { heldMember, useUserData } from "#/core/state/heldMember";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { onBackButton } from "#/platform/backButton";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { animateNextLayout } from "#/ui/layout/animateNextLayout";
import { OBToast } from "#/ui/toast/OBToast";
import { DUPLICATED_EMAIL } from "../../api/memberCallsV2";
import { useAddressFormV1, useAddressFormV2 } from "../../components/address/useAddressForm";
import type { CountryEntry } from "../../model/GeoEntities";
import type { UserEntity } from "../../model/UserEntity";
import { FormsCountryInfoService } from "../../services/FormsCountryInfoService";
import { LoginUtils } from "../../services/LoginUtils";
import { showSignUpInProcess } from "../../services/showSignUpInProcess";
import { TolUserServices } from "../../services/TolUserServices";
import { asUserChangeUserData, asUserHasNoPendingEmails } from "../../use-cases/memberChanges";
import { buildUserUpdateRequest } from "./buildUserUpdateRequest";
import { heldStorePhone, useContactForm } from "./useContactForm";

const DOUBLE_TAP_MS = 300;

/** The failure is either the code itself, or the service's answer that contains it. */
const isEmailTaken = (failure: unknown) => JSON.stringify(failure ?? "").includes(DUPLICATED_EMAIL);

export function useMyPersonalDataScreenController() {
  const navigation = useNavigation<{ setOptions(options: { gestureEnabled: boolean }): void }>();
  const held = useUserData();
  const [member, setMember] = useState<UserEntity>();
  const [countriesList, setCountriesList] = useState<CountryEntry[]>([]);
  const [editMode, setEditMode] = useState(false);
  const [updatingUserData, setUpdatingUserData] = useState(true);
  const [isAllInitialDataLoaded, setIsAllInitialDataLoaded] = useState(false);
  const editingSince = useRef(Number.NEGATIVE_INFINITY);
  const contactForm = useContactForm();
  const addressForm1 = useAddressFormV1();
  const addressForm2 = useAddressFormV2();
  const addressForm = usesNewService() ? addressForm2 : addressForm1;

  function show(record?: UserEntity) {
    setMember(record);
    contactForm.resetForm(record);
    addressForm.resetForm(record);
  }

  /** Shows the member as on the record, and ends editing. */
  function fillFrom(record?: UserEntity) {
    setEditMode(false);
    setUpdatingUserData(false);
    show(record);
  }

  const loadMember = () => LoginUtils.updateUser().then(fillFrom, () => fillFrom(heldMember()));

  /** If the online store does not answer, the phone number on the device stays. */
  async function loadStorePhone() {
    const before = heldStorePhone();
    const { personalInfo } = await new TaskTolGetUser().makeCallWithTokenControl();
    contactForm.onStorePhoneLoaded(personalInfo?.phone1 ?? "", before);
  }

  /** Nothing can be edited until the choices are loaded. */
  async function loadChoices() {
    const countries = FormsCountryInfoService.getInstance().getCountry();
    await Promise.all([countries.then(({ data }) => setCountriesList(data.paises)), addressForm.requestInitialData()]);
    setIsAllInitialDataLoaded(true);
  }

  const load = useEffectEvent(async (isOpen: () => boolean) => {
    // Shows the stored data while the service is still being asked.
    show(heldMember());
    await loadMember();
    loadStorePhone().catch(() => {});
    await loadChoices().catch((failure) => isOpen() && DialogUtils.showGeneralConnectionErrorModal(failure));
    const isEmailConfirmed = await asUserHasNoPendingEmails().catch(() => true);
    if (isEmailConfirmed || !isOpen()) return;
    DialogUtils.showDialog(TR(I18nConstants.TR_RECUERDA_QUE_PARA_PODER_COMPLETA_EL_CAMBIO_DE_EMAIL));
  });

  useEffect(() => {
    let isOpen = true;
    load(() => isOpen);
    return () => {
      isOpen = false;
    };
  }, []);

  /** All checks run, so that every error shows at once. */
  const mandatoryFieldsAreFilled = () =>
    [contactForm.mandatoryFieldsAreFilled(), addressForm.mandatoryFieldsAreFilled()].every((isFilled) => isFilled);

  /** Sends what has changed. The store's phone goes first: a second try after a failure sends only what is left. */
  async function updateUserDataValuesTask(request: UserEntity) {
    Keyboard.dismiss();
    const isPhoneChanged = contactForm.tlfTienda !== heldStorePhone();
    const isMemberChanged = request !== heldMember();
    if (!isPhoneChanged && !isMemberChanged) return;
    animateNextLayout("easeInEaseOut");
    setUpdatingUserData(true);
    if (isPhoneChanged) await TolUserServices.getInstance().updatePhone(contactForm.tlfTienda);
    if (isMemberChanged) await asUserChangeUserData(request);
  }

  function tellFailure(failure: unknown) {
    if (isEmailTaken(failure)) DialogUtils.showErrorDialog(TR(I18nConstants.TR_EL_CORREO_INTRODUCIDO_YA_EXISTE));
    else DialogUtils.showGeneralConnectionErrorModal(failure);
  }

  function save() {
    if (!held || !mandatoryFieldsAreFilled()) return;
    AnalyticsEvents.AREA_PERSONAL.GUARDAR_DATOS.eventTrack();
    updateUserDataValuesTask(buildUserUpdateRequest(held, contactForm, addressForm)).then(
      () => {
        OBToast.show(TR(I18nConstants.TR_ACTUALIZADO_CORRECTAMENTE));
        animateNextLayout("easeInEaseOut");
        fillFrom(heldMember());
      },
      (failure) => {
        setTimeout(() => tellFailure(failure), 100);
        animateNextLayout("easeInEaseOut");
        setUpdatingUserData(false);
      },
    );
  }

  function onPressSaveOrEdit() {
    // "Save" appears where "edit" was: the second half of a double tap must not press it.
    if (performance.now() - editingSince.current < DOUBLE_TAP_MS) return;
    if (!held?.configuracion.activo) {
      showSignUpInProcess();
    } else if (editMode) {
      save();
    } else {
      editingSince.current = performance.now();
      animateNextLayout("easeInEaseOut");
      setEditMode(true);
    }
  }

  function discard() {
    fillFrom(heldMember());
    goBack();
  }

  const hasChanges = () =>
    contactForm.tlfTienda !== heldStorePhone() ||
    (!!held && buildUserUpdateRequest(held, contactForm, addressForm) !== held);

  function _onToolbarImgLeftPress() {
    if (!editMode) {
      goBack();
    } else if (updatingUserData) {
      // Changes that are being saved can no longer be discarded.
    } else if (hasChanges()) {
      DialogUtils.showCompleteDialog(
        TR(I18nConstants.TR_HAY_CAMBIOS_PENDIENTES),
        discard,
        TR(I18nConstants.TR_DESCARTAR),
      );
    } else {
      setEditMode(false);
      AnalyticsEvents.AREA_PERSONAL.DESCARTAR_CAMBIOS.eventTrack();
    }
    return true;
  }

  /** Only while this screen is in front: the choice of a street, and dialogs, handle the back button themselves. */
  const onBack = useEffectEvent(
    () => isRouteActive(EScreenConstants.MY_PERSONAL_DATA_SCREEN) && _onToolbarImgLeftPress(),
  );
  useEffect(() => onBackButton(() => onBack()), []);
  // No swiping back while editing: it would leave without asking about the changes.
  useEffect(() => navigation.setOptions({ gestureEnabled: !editMode }), [navigation, editMode]);

  return {
    member,
    nacionalidad: countriesList.find(({ codigo_pais }) => codigo_pais === member?.datosPersonales.direccion.codigoPais),
    editMode,
    updatingUserData,
    isAllInitialDataLoaded,
    contactForm,
    addressForm1,
    addressForm2,
    onPressSaveOrEdit,
    _onToolbarImgLeftPress,
  };
}
