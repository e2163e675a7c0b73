import type { Id } from "#/core/model/Id";
import type { CommunicationChannelCode } from "./ChannelOption";
import type { EYesNo } from "./EYesNo";
import type { SegmentationMember } from "./UserEntity";

/** The member as the new member service writes it. */
export interface RuviziV2User {
  codigo_socio?: string;
  activo: number;
  nombre?: string;
  apellido1?: string;
  apellido2?: string;
  sexo?: string;
  documento_identidad: string;
  tipo_documento_identidad: string;
  /** Written "YYYY-MM-DD". */
  fecha_nacimiento?: string;
  email?: string;
  movil?: string;
  telefono?: string;
  idioma?: string;
  conectar_en_nombre?: EYesNo;
  created_at?: string;
  domicilio?: {
    tipo_via?: string;
    domicilio?: string;
    anexo_domicilio?: string;
    patio?: string;
    escalera?: string;
    piso?: string;
    puerta?: string;
    poblacion?: { codigo_postal?: string; municipio?: string; codigo_municipio?: Id; provincia?: string };
  };
  pais?: { codigo_pais?: Id };
  tienda?: { codigo_tienda?: Id };
  tarjeta_socio?: { tarjeta_fidelizacion?: Id };
  vinculacion?: { unidad_familiar?: string };
  info_segmentacion_uf_nombre?: SegmentationMember[];
  /** Ways to reach the member are accepted with `NO`, but the eco ticket is on with `SI`. */
  canales?: { codigo: CommunicationChannelCode; estado_canal?: { estado: EYesNo } }[];
  cheque_regalo_actual?: {
    customer?: {
      LAST_PURCHASE_DATE?: string;
      APPLIED_PERCENTAGE?: number;
      crTotVal?: number;
      SALES_TOT_VAL?: number;
      toReach075TotVal?: number;
      toReach125TotVal?: number;
      TO_REACH_CR_TOT_VAL?: number;
      lastMonth_CR?: number;
    };
  };
}
