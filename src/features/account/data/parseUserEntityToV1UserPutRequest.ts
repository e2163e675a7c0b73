import { heldMember } from "#/core/state/heldMember";
import { yesNo } from "../model/EYesNo";
import type { UserEntity } from "../model/UserEntity";
import { changedFields } from "./changedFields";

function readFields(entity?: UserEntity) {
  const { datosPersonales, configuracion } = entity ?? {};
  const { contacto, direccion } = datosPersonales ?? {};
  return {
    sexo: datosPersonales?.sexo,
    email: contacto?.email,
    movil: contacto?.movil,
    telefono: contacto?.telefono,
    domicilio: direccion?.domicilio,
    patio: direccion?.patio,
    piso: direccion?.piso,
    puerta: direccion?.puerta,
    escalera: direccion?.escalera,
    cp: direccion?.codigoPostal,
    poblacion: direccion?.poblacion,
    provincia: direccion?.provincia,
    tipo_via: direccion?.tipoVia,
    codigo_pais: direccion?.codigoPais,
    anexo_domicilio: direccion?.anexoDomicilio,
    fecha_nacimiento: datosPersonales?.fechaNacimiento,
    idioma: configuracion?.idioma,
    conectar_en_nombre: configuracion && (configuracion.isConectarEnNombreActive ? "1" : "0"),
    info_segmentacion: configuracion && yesNo(configuracion.isInfoSegmentationRestrained),
    restringir_info: configuracion && yesNo(configuracion.restringirInfo),
  };
}

/** What the old member service needs to know of a changed member: only what differs from the member held. */
export const parseUserEntityToV1UserPutRequest = (entity: UserEntity) =>
  changedFields(readFields(heldMember()), readFields(entity));
