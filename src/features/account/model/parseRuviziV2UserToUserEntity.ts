import { DateFormats } from "#/core/model/DateFormats";
import { dayjs } from "#/core/model/dayjs";
import { CommunicationChannelCode, EChanelCode } from "./ChannelOption";
import { EYesNo } from "./EYesNo";
import type { RuviziV2User } from "./RuviziV2User";
import type { ChequeDiario, UserEntity } from "./UserEntity";
import { IdentityDocumentType } from "./UserEntity";

const { CORREO_ORDINARIO, EMAIL, SMS, SEGMENTACION, ECO_TICKET } = CommunicationChannelCode;

export function parseRuviziV2UserToUserEntity(record: RuviziV2User): UserEntity {
  const { info_segmentacion_uf_nombre: segmentationMembers } = record;
  const domicilio = record.domicilio ?? {};
  const poblacion = domicilio.poblacion ?? {};
  const isChannel = (code: CommunicationChannelCode, state: EYesNo) =>
    (record.canales ?? []).some(({ codigo, estado_canal }) => codigo === code && estado_canal?.estado === state);

  return {
    idSocio: record.codigo_socio ?? "",
    codigoSocio: record.codigo_socio,
    datosPersonales: {
      nombre: record.nombre ?? "",
      apellido1: record.apellido1 ?? "",
      apellido2: record.apellido2 ?? "",
      sexo: record.sexo,
      documentoIdentidad: record.documento_identidad,
      tipoDocumentoIdentidad:
        record.tipo_documento_identidad === "ID EXTRANJERA"
          ? IdentityDocumentType.PASSPORT
          : IdentityDocumentType.OTHER,
      fechaNacimiento: (record.fecha_nacimiento ?? "").slice(0, DateFormats.YYYY_MM_DD.length).replaceAll("-", ""),
      contacto: { email: record.email, movil: record.movil, telefono: record.telefono },
      direccion: {
        tipoVia: domicilio.tipo_via,
        domicilio: domicilio.domicilio,
        anexoDomicilio: domicilio.anexo_domicilio,
        patio: domicilio.patio,
        escalera: domicilio.escalera,
        piso: domicilio.piso,
        puerta: domicilio.puerta,
        codigoPostal: poblacion.codigo_postal,
        poblacion: poblacion.municipio,
        codigoMunicipio: poblacion.codigo_municipio?.toString(),
        provincia: poblacion.provincia,
        codigoPais: record.pais?.codigo_pais?.toString(),
      },
    },
    datosInternos: {
      codigoTiendaCaptacion: record.tienda?.codigo_tienda?.toString(),
      fechaCreacion: record.created_at,
      tarjetaFidelizacion: record.tarjeta_socio?.tarjeta_fidelizacion?.toString() ?? "",
    },
    configuracion: {
      codigoCanal: isChannel(EMAIL, EYesNo.NO) ? EChanelCode.ONLINE : EChanelCode.ORDINARY,
      isConectarEnNombreActive: record.conectar_en_nombre === EYesNo.SI,
      idioma: record.idioma,
      isInfoSegmentationRestrained: isChannel(SEGMENTACION, EYesNo.SI),
      segmentacionUf: {
        infoSegmentacionUf: segmentationMembers?.length.toString(),
        arrCodNombre: segmentationMembers,
      },
      unidadFamiliar: record.vinculacion?.unidad_familiar,
      restringirInfo: ![CORREO_ORDINARIO, EMAIL, SMS].some((channel) => isChannel(channel, EYesNo.NO)),
      activo: record.activo === 1 && !!record.codigo_socio,
      isEcoTicketActive: isChannel(ECO_TICKET, EYesNo.SI),
    },
    cheque_diario: parseChequeDiario(record),
  };
}

function parseChequeDiario({ cheque_regalo_actual }: RuviziV2User): ChequeDiario | undefined {
  const customer = cheque_regalo_actual?.customer;
  if (!customer) return undefined;
  const { LAST_PURCHASE_DATE: lastPurchase } = customer;
  return {
    ACTUALIZADO: lastPurchase && dayjs(lastPurchase).format(DateFormats.YYYY_MM_DD___HH_mm_ss),
    APPLIED_PERCENTAGE: customer.APPLIED_PERCENTAGE,
    CLOSE_REMESA_DAYS_LEFT: dayjs().endOf("month").diff(dayjs(), "day"),
    CR_TOT_VAL: customer.crTotVal,
    SALES_TOT_VAL: customer.SALES_TOT_VAL,
    TO_REACH_075_TOT_VAL: customer.toReach075TotVal,
    TO_REACH_125_TOT_VAL: customer.toReach125TotVal,
    TO_REACH_CR_TOT_VAL: customer.TO_REACH_CR_TOT_VAL,
    lastMonth_CR: customer.lastMonth_CR,
  };
}
