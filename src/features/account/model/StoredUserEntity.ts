import { yesNo } from "./EYesNo";
import { parseRuviziV1UserToUserEntity } from "./parseRuviziV1UserToUserEntity";
import type { RuviziV1User } from "./RuviziV1User";
import type { UserEntity } from "./UserEntity";
import { IdentityDocumentType } from "./UserEntity";

/** The member as stored on the device, always in the form of the old member service's records. */
export interface StoredUserEntity extends RuviziV1User {
  activo: "1" | "0";
  codigoMunicipio?: string;
  status: "";
  nivel_fidelidad: "";
  message: "";
  success: 1;
  token: "";
}

/** Splits a document number into three parts, which joined again give the number. */
const DOCUMENT_PARTS = /^(\d?)(.*?)(\d?)$/;

export function parseUserEntityToStoredUserEntity(entity: UserEntity): StoredUserEntity {
  const { datosPersonales, datosInternos, configuracion } = entity;
  const { contacto, direccion } = datosPersonales;
  const [, letra_inicial, identificacion_fiscal, letra_final] =
    DOCUMENT_PARTS.exec(datosPersonales.documentoIdentidad ?? "") ?? [];
  return {
    activo: configuracion.activo ? "1" : "0",
    identificacion_fiscal_externa:
      datosPersonales.tipoDocumentoIdentidad === IdentityDocumentType.PASSPORT ? "passport" : null,
    ticket_papel: configuracion.isEcoTicketActive ? "S" : "N",
    idSocio: entity.idSocio,
    status: "",
    letra_inicial,
    letra_final,
    identificacion_fiscal,
    nombre: datosPersonales.nombre,
    apellido1: datosPersonales.apellido1,
    apellido2: datosPersonales.apellido2,
    sexo: datosPersonales.sexo,
    email: contacto.email,
    movil: contacto.movil,
    telefono: contacto.telefono,
    cheque_diario: entity.cheque_diario,
    fecha_nacimiento: datosPersonales.fechaNacimiento,
    idioma: configuracion.idioma,
    puerta: direccion.puerta ?? "",
    escalera: direccion.escalera ?? "",
    cp: direccion.codigoPostal ?? "",
    poblacion: direccion.poblacion ?? "",
    provincia: direccion.provincia ?? "",
    tipo_via: direccion.tipoVia ?? "",
    domicilio: direccion.domicilio ?? "",
    patio: direccion.patio ?? "",
    piso: direccion.piso ?? "",
    fecha: datosInternos.fechaCreacion,
    tarjeta_fidelizacion: datosInternos.tarjetaFidelizacion,
    Codigo_socio: entity.codigoSocio,
    tienda_captacion: datosInternos.codigoTiendaCaptacion,
    unidad_familiar: configuracion.unidadFamiliar,
    anexo_domicilio: direccion.anexoDomicilio ?? "",
    codigo_pais: direccion.codigoPais ?? "",
    codigoMunicipio: direccion.codigoMunicipio,
    Codigo_canal: configuracion.codigoCanal,
    restringir_info: yesNo(configuracion.restringirInfo),
    conectar_en_nombre: configuracion.isConectarEnNombreActive ? "1" : "0",
    info_segmentacion: yesNo(configuracion.isInfoSegmentationRestrained),
    segmentacion_uf: {
      info_segmentacion_uf: configuracion.segmentacionUf.infoSegmentacionUf ?? "",
      arr_cod_nombre: configuracion.segmentacionUf.arrCodNombre ?? [],
    },
    nivel_fidelidad: "",
    message: "",
    success: 1,
    token: "",
  };
}

/** Undefined for a record without a document number: it was emptied, or never written. */
export function parseStoredUserEntityToUserEntity(record?: Partial<StoredUserEntity>): UserEntity | undefined {
  if (!record?.letra_inicial && !record?.identificacion_fiscal && !record?.letra_final) return undefined;
  const entity = parseRuviziV1UserToUserEntity(record as StoredUserEntity);
  entity.datosPersonales.direccion.codigoMunicipio = record.codigoMunicipio;
  return entity;
}
