import { CommunicationChannelCode, EChanelCode } from "./ChannelOption";
import { EYesNo } from "./EYesNo";
import { parseRuviziV2UserToUserEntity } from "./parseRuviziV2UserToUserEntity";
import type { RuviziV2User } from "./RuviziV2User";
import { parseStoredUserEntityToUserEntity, parseUserEntityToStoredUserEntity } from "./StoredUserEntity";
import { IdentityDocumentType } from "./UserEntity";

const { CORREO_ORDINARIO, SMS, EMAIL, SEGMENTACION, ECO_TICKET } = CommunicationChannelCode;
const { SI, NO } = EYesNo;

const record: RuviziV2User = {
  codigo_socio: "777",
  activo: 1,
  nombre: "Ana",
  apellido1: "Soler",
  documento_identidad: "12345678Z",
  tipo_documento_identidad: "DNI",
  fecha_nacimiento: "1980-02-29",
  email: "ana@example.com",
  conectar_en_nombre: SI,
  domicilio: {
    tipo_via: "CALLE",
    domicilio: "Mayor",
    poblacion: { codigo_postal: "46001", municipio: "Valencia", codigo_municipio: 250, provincia: "Valencia" },
  },
  pais: { codigo_pais: 34 },
  tienda: { codigo_tienda: 12 },
  info_segmentacion_uf_nombre: [],
  canales: [{ codigo: EMAIL, estado_canal: { estado: NO } }],
  cheque_regalo_actual: { customer: { LAST_PURCHASE_DATE: "2027-01-30T18:05:00", crTotVal: 3.5 } },
};

const read = (changes: Partial<RuviziV2User>) => parseRuviziV2UserToUserEntity({ ...record, ...changes });

it.each([
  ["e-mail accepted", { [EMAIL]: NO }, EChanelCode.ONLINE, false, false, false],
  [
    "only text messages accepted",
    { [EMAIL]: SI, [CORREO_ORDINARIO]: SI, [SMS]: NO },
    EChanelCode.ORDINARY,
    false,
    false,
    false,
  ],
  [
    "everything refused",
    { [EMAIL]: SI, [CORREO_ORDINARIO]: SI, [SMS]: SI, [SEGMENTACION]: SI },
    EChanelCode.ORDINARY,
    true,
    true,
    false,
  ],
  ["no channel for contact", { [ECO_TICKET]: SI, [SEGMENTACION]: NO }, EChanelCode.ORDINARY, true, false, true],
])(
  "reads the channels of the new service's record: %s",
  (_, states, codigoCanal, restringirInfo, isInfoSegmentationRestrained, isEcoTicketActive) => {
    const canales = Object.entries(states).map(([codigo, estado]) => ({
      codigo: Number(codigo),
      estado_canal: { estado },
    }));
    expect(read({ canales }).configuracion).toMatchObject({
      codigoCanal,
      restringirInfo,
      isInfoSegmentationRestrained,
      isEcoTicketActive,
    });
  },
);

it("reads the dates, codes and voucher of the new service's record", () => {
  jest.useFakeTimers({ now: new Date(2027, 0, 31, 12) });
  const entity = read({});
  expect(entity.datosPersonales.fechaNacimiento).toBe("19800229");
  expect(entity.datosPersonales.direccion).toMatchObject({ codigoMunicipio: "250", codigoPais: "34" });
  expect(entity.configuracion.segmentacionUf.infoSegmentacionUf).toBe("0");
  expect(entity.cheque_diario).toMatchObject({
    ACTUALIZADO: "2027-01-30 18:05:00",
    CR_TOT_VAL: 3.5,
    CLOSE_REMESA_DAYS_LEFT: 0,
  });
  expect(read({ codigo_socio: "" }).configuracion.activo).toBe(false);
  jest.useRealTimers();
});

it.each([
  [{ domicilio: null }, "datosPersonales.direccion", { codigoPais: "34" }],
  [{ domicilio: { poblacion: null } }, "datosPersonales.direccion", { codigoPais: "34" }],
  [{ pais: { codigo_pais: null } }, "datosPersonales.direccion.codigoPais", undefined],
  [{ tienda: { codigo_tienda: null } }, "datosInternos.codigoTiendaCaptacion", undefined],
  [{ canales: [{ codigo: ECO_TICKET, estado_canal: null }] }, "configuracion.isEcoTicketActive", false],
])("reads a member whose record lacks something: %j", (changes, field, expected) => {
  expect(read(changes as never)).toHaveProperty(field, expected);
});

it.each(["12345678Z", "X1234567L", "12345678", "55", "5", "Z"])(
  "keeps a member with the document %s on the device",
  (documento_identidad) => {
    const entity = read({ documento_identidad, tipo_documento_identidad: "ID EXTRANJERA" });
    expect(entity.datosPersonales.tipoDocumentoIdentidad).toBe(IdentityDocumentType.PASSPORT);
    const stored = JSON.parse(JSON.stringify(parseUserEntityToStoredUserEntity(entity)));
    expect(parseStoredUserEntityToUserEntity(stored)).toMatchObject({
      datosPersonales: {
        ...entity.datosPersonales,
        direccion: { codigoMunicipio: "250", codigoPostal: "46001", poblacion: "Valencia" },
      },
      configuracion: entity.configuracion,
    });
  },
);

it("finds no member in an emptied record", () => {
  expect(parseStoredUserEntityToUserEntity({})).toBeUndefined();
});
