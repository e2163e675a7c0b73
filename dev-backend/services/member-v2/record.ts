import dayjs from "dayjs";
import type { Member } from "../../world/members.ts";
import { type Voucher, type VoucherProgress, voucherAmount } from "../../world/vouchers.ts";
import { addressRecord, changeContactAndAddress, moveTo, yesNo } from "../memberFields.ts";

type Channel = { codigo: number; estado: string };

export const areChannels = (value: unknown): value is Channel[] =>
  Array.isArray(value) &&
  value.every((channel) => [1, 2, 3, 5, 7].includes(channel?.codigo) && ["SI", "NO"].includes(channel.estado));

/**
 * For the channels 1, 2 and 3 (post, SMS, e-mail), SI blocks the channel. For 5 it refuses segmentation, and 7 is the
 * eco ticket.
 */
const channelsOf = (member: Member): Channel[] => {
  const isBlocked = (way: Member["channel"]) => yesNo(member.refusesCommunications || member.channel !== way);
  return [
    { codigo: 1, estado: isBlocked("post") },
    { codigo: 2, estado: "SI" },
    { codigo: 3, estado: isBlocked("online") },
    { codigo: 5, estado: yesNo(member.refusesSegmentation) },
    { codigo: 7, estado: yesNo(member.hasEcoTicket) },
  ];
};

/** The member as the service writes them. */
export const toRecord = (member: Member, vouchers: Voucher[], progress?: VoucherProgress) => ({
  codigo_socio: member.code,
  activo: 1,
  nombre: member.name,
  apellido1: member.surname1,
  apellido2: member.surname2,
  sexo: member.sex,
  documento_identidad: member.document,
  tipo_documento_identidad: "DNI",
  fecha_nacimiento: member.birthday,
  email: member.email,
  movil: member.mobile,
  telefono: member.phone,
  idioma: member.language,
  conectar_en_nombre: yesNo(member.allowsConnectOnBehalf),
  created_at: dayjs(member.memberSince).toISOString(),
  domicilio: {
    ...addressRecord(member),
    poblacion: {
      codigo_postal: member.address.postalCode,
      municipio: member.address.town,
      codigo_municipio: member.address.townCode,
      provincia: member.address.province,
    },
  },
  pais: { codigo_pais: member.address.countryCode },
  tienda: { codigo_tienda: member.store },
  tarjeta_socio: { tarjeta_fidelizacion: member.cardNumber },
  vinculacion: { unidad_familiar: member.householdCode },
  info_segmentacion_uf_nombre: [],
  canales: channelsOf(member).map(({ codigo, estado }) => ({ codigo, estado_canal: { estado } })),
  cheque_regalo_actual: progress && {
    customer: {
      LAST_PURCHASE_DATE: dayjs(progress.updatedAt).toISOString(),
      APPLIED_PERCENTAGE: progress.percentage,
      crTotVal: progress.earned,
      SALES_TOT_VAL: progress.purchases,
      toReach075TotVal: progress.toFirstLevel,
      toReach125TotVal: progress.toSecondLevel,
      TO_REACH_CR_TOT_VAL: progress.toMinimum,
      lastMonth_CR: progress.lastMonth,
    },
  },
  riviro_deduv_vales: vouchers[0] && toCurrentVoucher(vouchers[0]),
});

/** Applies the fields that an update contains, except for the e-mail, which must be confirmed first. */
export function changeRecord(member: Member, { email: _, ...changes }: Record<string, unknown>) {
  changeContactAndAddress(member, changes);
  const { codigo_postal, codigo_municipio, conectar_en_nombre, canales = [] } = changes;
  if (codigo_postal || codigo_municipio)
    moveTo(member, String(codigo_postal ?? member.address.postalCode), ({ townCode }) => townCode === codigo_municipio);
  if (conectar_en_nombre) member.allowsConnectOnBehalf = conectar_en_nombre === "SI";

  const states = new Map(
    [...channelsOf(member), ...(canales as Channel[])].map(({ codigo, estado }) => [codigo, estado]),
  );
  const open = [1, 2, 3].filter((code) => states.get(code) === "NO");
  member.refusesCommunications = open.length === 0;
  if (open.length) member.channel = open.includes(3) ? "online" : "post";
  member.refusesSegmentation = states.get(5) === "SI";
  member.hasEcoTicket = states.get(7) === "SI";
}

const amounts = (voucher: Voucher) => ({
  redimido: voucher.redeemedOn ? 1 : 0,
  importe: voucherAmount(voucher),
  importe_dto_mes: voucher.monthlyDiscount,
  importe_cheque_mes: voucher.growth,
  impte_desembolsado: voucher.contribution,
  fecha_caducidad: voucher.expiresOn,
  fecha_redencion: voucher.redeemedOn,
});

const toCurrentVoucher = (voucher: Voucher) => ({
  vale_corto: voucher.shortCode,
  vale: voucher.code,
  ...amounts(voucher),
});

export const toPastVoucher = (voucher: Voucher) => ({
  promovil: { vale: voucher.code, vale_corto: voucher.shortCode },
  ...amounts(voucher),
  riviro_deduv: { fecha_desde: voucher.month },
});
