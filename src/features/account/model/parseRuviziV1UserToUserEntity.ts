import { EYesNo } from "./EYesNo";
import type { RuviziV1User } from "./RuviziV1User";
import type { UserEntity } from "./UserEntity";
import { IdentityDocumentType } from "./UserEntity";

export function parseRuviziV1UserToUserEntity(record: RuviziV1User): UserEntity {
  return {
    idSocio: record.idSocio,
    codigoSocio: record.Codigo_socio,
    datosPersonales: {
      nombre: record.nombre ?? "",
      apellido1: record.apellido1 ?? "",
      apellido2: record.apellido2 ?? "",
      sexo: record.sexo,
      documentoIdentidad: [record.letra_inicial, record.identificacion_fiscal, record.letra_final].join(""),
      tipoDocumentoIdentidad:
        record.identificacion_fiscal_externa === null ? IdentityDocumentType.OTHER : IdentityDocumentType.PASSPORT,
      fechaNacimiento: record.fecha_nacimiento,
      contacto: { email: record.email, movil: record.movil, telefono: record.telefono },
      direccion: {
        tipoVia: record.tipo_via,
        domicilio: record.domicilio,
        anexoDomicilio: record.anexo_domicilio,
        patio: record.patio,
        escalera: record.escalera,
        piso: record.piso,
        puerta: record.puerta,
        codigoPostal: record.cp,
        poblacion: record.poblacion,
        provincia: record.provincia,
        codigoPais: record.codigo_pais,
      },
    },
    datosInternos: {
      codigoTiendaCaptacion: record.tienda_captacion,
      fechaCreacion: record.fecha,
      tarjetaFidelizacion: record.tarjeta_fidelizacion,
    },
    configuracion: {
      codigoCanal: record.Codigo_canal,
      isConectarEnNombreActive: record.conectar_en_nombre === "1",
      idioma: record.idioma,
      isInfoSegmentationRestrained: record.info_segmentacion === EYesNo.SI,
      segmentacionUf: {
        infoSegmentacionUf: record.segmentacion_uf?.info_segmentacion_uf,
        arrCodNombre: record.segmentacion_uf?.arr_cod_nombre,
      },
      unidadFamiliar: record.unidad_familiar,
      restringirInfo: record.restringir_info === EYesNo.SI,
      activo: true,
      isEcoTicketActive: record.ticket_papel === "S",
    },
    cheque_diario: record.cheque_diario,
  };
}
