import type { EChanelCode } from "./ChannelOption";
import type { EYesNo } from "./EYesNo";
import type { ChequeDiario, SegmentationMember } from "./UserEntity";

/** The member as the old member service writes it. */
export interface RuviziV1User {
  idSocio: string;
  Codigo_socio?: string;
  nombre?: string;
  apellido1?: string;
  apellido2?: string;
  sexo?: string;
  /** The document number comes in three parts. */
  letra_inicial?: string;
  identificacion_fiscal?: string;
  letra_final?: string;
  /** Null for a national document. */
  identificacion_fiscal_externa: string | null;
  fecha_nacimiento: string;
  email?: string;
  movil?: string;
  telefono?: string;
  tipo_via?: string;
  domicilio?: string;
  anexo_domicilio?: string;
  patio?: string;
  escalera?: string;
  piso?: string;
  puerta?: string;
  cp?: string;
  poblacion?: string;
  provincia?: string;
  codigo_pais?: string;
  tienda_captacion?: string;
  fecha?: string;
  tarjeta_fidelizacion?: string;
  unidad_familiar?: string;
  idioma?: string;
  Codigo_canal: EChanelCode;
  conectar_en_nombre?: "1" | "0";
  /** "S" when receipts are sent electronically. */
  ticket_papel?: "S" | "N";
  info_segmentacion?: EYesNo;
  restringir_info?: EYesNo;
  segmentacion_uf?: { info_segmentacion_uf?: string; arr_cod_nombre?: SegmentationMember[] };
  cheque_diario?: ChequeDiario;
}

/** The old member service's answer to who the member is. */
export interface RuviziV1UserAnswer {
  success: boolean | number;
  message?: string;
  data?: { socio?: RuviziV1User } | RuviziV1User;
}

/** The member's record, which is in `data` or one level deeper. Undefined for a refusal, or an empty record. */
export function getRuviziV1User({ success, data }: RuviziV1UserAnswer): RuviziV1User | undefined {
  if (!success || !data) return undefined;
  const record = "socio" in data ? data.socio : (data as RuviziV1User);
  return record?.idSocio ? record : undefined;
}
