import type { EChanelCode } from "./ChannelOption";

export enum IdentityDocumentType {
  PASSPORT = "PASSPORT",
  OTHER = "OTHER",
}

/** How far this month's purchases have come towards the next gift voucher. Amounts are in euros. */
export interface ChequeDiario {
  /** The last purchase, written "YYYY-MM-DD HH:mm:ss". */
  ACTUALIZADO?: string;
  APPLIED_PERCENTAGE?: number;
  CLOSE_REMESA_DAYS_LEFT?: number;
  CR_TOT_VAL?: number;
  SALES_TOT_VAL?: number;
  TO_REACH_075_TOT_VAL?: number;
  TO_REACH_125_TOT_VAL?: number;
  TO_REACH_CR_TOT_VAL?: number;
  lastMonth_CR?: number;
}

/** Someone whose choice restrains the segmentation of the whole family unit. */
export interface SegmentationMember {
  nombre: string;
}

export interface UserAddress {
  tipoVia?: string;
  domicilio?: string;
  anexoDomicilio?: string;
  /** The street number. */
  patio?: string;
  escalera?: string;
  piso?: string;
  puerta?: string;
  codigoPostal?: string;
  poblacion?: string;
  codigoMunicipio?: string;
  provincia?: string;
  codigoPais?: string;
}

/**
 * The club member. A new field also goes into the `parse…` functions, beside this file and in `data/`: they read the
 * member from both services, send changes to both, and store the record. If one lacks it, a change can look saved that
 * was never sent.
 */
export interface UserEntity {
  idSocio: string;
  /** Missing while a sign-up is being processed. */
  codigoSocio?: string;
  datosPersonales: {
    nombre: string;
    apellido1: string;
    apellido2: string;
    /** "H" for a man, "M" for a woman. */
    sexo?: string;
    documentoIdentidad: string;
    tipoDocumentoIdentidad: IdentityDocumentType;
    /** Written "YYYYMMDD". */
    fechaNacimiento: string;
    contacto: { email?: string; movil?: string; telefono?: string };
    direccion: UserAddress;
  };
  datosInternos: {
    codigoTiendaCaptacion?: string;
    fechaCreacion?: string;
    tarjetaFidelizacion?: string;
  };
  configuracion: {
    codigoCanal: EChanelCode;
    /** Customer support may act in the member's name. */
    isConectarEnNombreActive: boolean;
    idioma?: string;
    /** The member refuses the analysis of what they buy. */
    isInfoSegmentationRestrained: boolean;
    segmentacionUf: { infoSegmentacionUf?: string; arrCodNombre?: SegmentationMember[] };
    unidadFamiliar?: string;
    /** The member refuses commercial communications. */
    restringirInfo: boolean;
    activo: boolean;
    isEcoTicketActive: boolean;
  };
  cheque_diario?: ChequeDiario;
}
