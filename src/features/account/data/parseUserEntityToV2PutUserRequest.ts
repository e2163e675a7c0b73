import { heldMember } from "#/core/state/heldMember";
import { CommunicationChannelCode } from "../model/ChannelOption";
import { EYesNo, yesNo } from "../model/EYesNo";
import type { UserEntity } from "../model/UserEntity";
import { changedFields } from "./changedFields";

const { CORREO_ORDINARIO, EMAIL, SMS, SEGMENTACION } = CommunicationChannelCode;

function readFields(entity?: UserEntity) {
  const { datosPersonales, configuracion } = entity ?? {};
  const { contacto, direccion } = datosPersonales ?? {};
  return {
    email: contacto?.email,
    telefono: contacto?.telefono,
    movil: contacto?.movil,
    tipo_via: direccion?.tipoVia,
    domicilio: direccion?.domicilio,
    anexo_domicilio: direccion?.anexoDomicilio,
    patio: direccion?.patio,
    escalera: direccion?.escalera,
    piso: direccion?.piso,
    puerta: direccion?.puerta,
    codigo_postal: direccion?.codigoPostal,
    codigo_municipio: direccion?.codigoMunicipio,
    provincia: direccion?.provincia,
    conectar_en_nombre: configuracion && yesNo(configuracion.isConectarEnNombreActive),
  };
}

/** The channels that have changed. Accepting commercial messages again has a request of its own. */
function changedChannels({ configuracion: now }: UserEntity, before?: UserEntity["configuracion"]) {
  const channels: { codigo: CommunicationChannelCode; estado: EYesNo }[] = [];
  if (now.restringirInfo !== before?.restringirInfo) {
    channels.push(...[CORREO_ORDINARIO, EMAIL, SMS].map((codigo) => ({ codigo, estado: EYesNo.SI })));
  }
  if (now.isInfoSegmentationRestrained !== before?.isInfoSegmentationRestrained) {
    channels.push({ codigo: SEGMENTACION, estado: yesNo(now.isInfoSegmentationRestrained) });
  }
  return channels;
}

/** What the new member service needs to know of a changed member: only what differs from the member held. */
export function parseUserEntityToV2PutUserRequest(entity: UserEntity) {
  const held = heldMember();
  const before = readFields(held);
  const now = readFields(entity);
  // A town is never sent without its postal code.
  if (now.codigo_municipio !== before.codigo_municipio) before.codigo_postal = undefined;
  const canales = changedChannels(entity, held?.configuracion);
  return { ...changedFields(before, now), ...(canales.length ? { canales } : {}) };
}
