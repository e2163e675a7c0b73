import dayjs from "dayjs";
import type { Member } from "../../world/members.ts";
import { type Voucher, type VoucherProgress, voucherAmount } from "../../world/vouchers.ts";
import { addressRecord, changeContactAndAddress, moveTo, yesNo } from "../memberFields.ts";

export const compact = (date: string) => date.replaceAll("-", "");
const monthAndYear = (date: string) => `${date.slice(5, 7)}/${date.slice(0, 4)}`;

/** The member as the service writes them. */
export function toRecord(member: Member, progress?: VoucherProgress) {
  const [, first, number, last] = /^([A-Z]?)(.*?)([A-Z]?)$/.exec(member.document) as RegExpExecArray;
  const { address } = member;
  return {
    idSocio: String(member.id),
    Codigo_socio: member.code,
    nombre: member.name,
    apellido1: member.surname1,
    apellido2: member.surname2,
    sexo: member.sex,
    letra_inicial: first,
    identificacion_fiscal: number,
    letra_final: last,
    identificacion_fiscal_externa: null,
    fecha_nacimiento: compact(member.birthday),
    email: member.email,
    movil: member.mobile,
    telefono: member.phone,
    ...addressRecord(member),
    cp: address.postalCode,
    poblacion: address.town,
    provincia: address.province,
    codigo_pais: address.countryCode,
    tienda_captacion: member.store,
    fecha: member.memberSince,
    tarjeta_fidelizacion: member.cardNumber,
    unidad_familiar: member.householdCode,
    idioma: member.language,
    Codigo_canal: member.channel === "post" ? "1" : "3",
    conectar_en_nombre: member.allowsConnectOnBehalf ? "1" : "0",
    ticket_papel: member.hasEcoTicket ? "S" : "N",
    info_segmentacion: yesNo(member.refusesSegmentation),
    restringir_info: yesNo(member.refusesCommunications),
    segmentacion_uf: { info_segmentacion_uf: "", arr_cod_nombre: [] },
    cheque_diario: progress && {
      ACTUALIZADO: progress.updatedAt,
      APPLIED_PERCENTAGE: progress.percentage,
      CLOSE_REMESA_DAYS_LEFT: dayjs().endOf("month").diff(dayjs(), "day"),
      CR_TOT_VAL: progress.earned,
      SALES_TOT_VAL: progress.purchases,
      TO_REACH_075_TOT_VAL: progress.toFirstLevel,
      TO_REACH_125_TOT_VAL: progress.toSecondLevel,
      TO_REACH_CR_TOT_VAL: progress.toMinimum,
      lastMonth_CR: progress.lastMonth,
    },
  };
}

/** Applies the fields that an update contains. */
export function changeRecord(member: Member, changes: Record<string, string | undefined>) {
  const { sexo, fecha_nacimiento, idioma, cp, poblacion, codigo_pais } = changes;
  changeContactAndAddress(member, changes);
  if (cp || poblacion) moveTo(member, cp ?? member.address.postalCode, ({ town }) => town === poblacion);
  if (sexo) member.sex = sexo === "H" ? "H" : "M";
  if (fecha_nacimiento) member.birthday = fecha_nacimiento.replace(/^(\d{4})(\d\d)(\d\d)$/, "$1-$2-$3");
  if (idioma) member.language = idioma;
  if (codigo_pais) member.address.countryCode = codigo_pais;
  if (changes.conectar_en_nombre) member.allowsConnectOnBehalf = changes.conectar_en_nombre === "1";
  if (changes.ticket_papel) member.hasEcoTicket = changes.ticket_papel === "S";
  if (changes.info_segmentacion) member.refusesSegmentation = changes.info_segmentacion === "SI";
  if (changes.restringir_info) member.refusesCommunications = changes.restringir_info === "SI";
}

const amounts = (voucher: Voucher) => ({
  importe: {
    total: voucherAmount(voucher),
    descuentoMensual: voucher.monthlyDiscount,
    descuentoRivirodeduv: voucher.growth,
  },
  impte_desembolsado: voucher.contribution,
});

export const toCurrentVoucher = (voucher: Voucher) => ({
  ncorof: voucher.shortCode,
  redimido: voucher.redeemedOn ? monthAndYear(voucher.redeemedOn) : 0,
  ...amounts(voucher),
  fecha: voucher.month.slice(0, 7),
  caducidad: monthAndYear(voucher.expiresOn),
});

export const toPastVoucher = (voucher: Voucher) => ({
  ncorof: voucher.shortCode,
  n_vale: voucher.code,
  redimido: voucher.redeemedOn ? "1" : "0",
  ...amounts(voucher),
  fecha: compact(voucher.month.slice(0, 7)),
  fecha_caducidad: compact(voucher.expiresOn),
  fecha_redencion: voucher.redeemedOn && compact(voucher.redeemedOn),
});
