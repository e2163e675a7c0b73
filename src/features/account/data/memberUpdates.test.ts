import { AppStore } from "#/core/state/AppStore";
import { formatUserIdentification } from "#/core/state/formatUserIdentification";
import { UserSliceActions } from "#/core/state/UserReducer";
import { EChanelCode } from "../model/ChannelOption";
import type { UserEntity } from "../model/UserEntity";
import { IdentityDocumentType } from "../model/UserEntity";
import { parseUserEntityToV1UserPutRequest } from "./parseUserEntityToV1UserPutRequest";
import { parseUserEntityToV2PutUserRequest } from "./parseUserEntityToV2PutUserRequest";

const member: UserEntity = {
  idSocio: "777",
  datosPersonales: {
    nombre: "Ana",
    apellido1: "Soler",
    apellido2: "",
    documentoIdentidad: "12345678Z",
    tipoDocumentoIdentidad: IdentityDocumentType.OTHER,
    fechaNacimiento: "19800229",
    contacto: { email: "ana@example.com" },
    direccion: { codigoPostal: "46001", codigoMunicipio: "250", poblacion: "Valencia" },
  },
  datosInternos: {},
  configuracion: {
    codigoCanal: EChanelCode.ONLINE,
    isConectarEnNombreActive: false,
    isInfoSegmentationRestrained: false,
    segmentacionUf: {},
    restringirInfo: false,
    activo: true,
    isEcoTicketActive: false,
  },
};

const withAddress = (direccion: UserEntity["datosPersonales"]["direccion"]): UserEntity => ({
  ...member,
  datosPersonales: { ...member.datosPersonales, direccion: { ...member.datosPersonales.direccion, ...direccion } },
});

const withSettings = (settings: Partial<UserEntity["configuracion"]>): UserEntity => ({
  ...member,
  configuracion: { ...member.configuracion, ...settings },
});

beforeEach(() => {
  AppStore.dispatch(UserSliceActions.updateUserData({ values: member }));
});

it.each([
  ["nothing", member, {}, {}],
  [
    "the town, which takes its postal code along",
    withAddress({ codigoMunicipio: "251", poblacion: "Alboraya" }),
    { poblacion: "Alboraya" },
    { codigo_postal: "46001", codigo_municipio: "251" },
  ],
  [
    "the consent to act in the member's name",
    withSettings({ isConectarEnNombreActive: true }),
    { conectar_en_nombre: "1" },
    { conectar_en_nombre: "SI" },
  ],
  [
    "what the member refuses",
    withSettings({ restringirInfo: true, isInfoSegmentationRestrained: true }),
    { info_segmentacion: "SI", restringir_info: "SI" },
    {
      canales: [
        { codigo: 1, estado: "SI" },
        { codigo: 3, estado: "SI" },
        { codigo: 2, estado: "SI" },
        { codigo: 5, estado: "SI" },
      ],
    },
  ],
])("tells the member services only what has changed: %s", (_, changed, oldService, newService) => {
  expect(parseUserEntityToV1UserPutRequest(changed)).toEqual(oldService);
  expect(parseUserEntityToV2PutUserRequest(changed)).toEqual(newService);
});

it("uses the given member's document, else that of the member who is logged in", () => {
  const withoutDocument = { ...member, datosPersonales: { ...member.datosPersonales, documentoIdentidad: "" } };
  expect(formatUserIdentification(withoutDocument)).toBe("12345678Z");
  AppStore.dispatch(UserSliceActions.updateUserData({}));
  expect(formatUserIdentification(withoutDocument)).toBe("");
});
