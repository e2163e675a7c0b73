import dayjs, { type Dayjs } from "dayjs";
import { dayFromToday } from "./days.ts";
import type { Member } from "./members.ts";
import { ownProduct, type Text } from "./shopData.ts";

export type Notification = {
  id: number;
  title: Text;
  message: Text;
  /** What the notification leads to, with the product code, category or group it is about. */
  type: string;
  target?: string;
  /** Key of a picture of the shop. */
  picture?: string;
  sentAt: string;
  isRead: boolean;
};

type Draft = Omit<Notification, "id" | "sentAt" | "isRead"> & { daysAgo: number; at: string; isRead?: boolean };

const GENERAL: Draft[] = [
  {
    daysAgo: 2,
    at: "10:15",
    type: "tolcategory",
    target: "99999",
    picture: "offer-cheaper",
    title: { es: "Más de 40 productos, ahora más baratos", ca: "Més de 40 productes, ara més barats" },
    message: {
      es: "Hemos bajado precios en toda la tienda, y se quedan así. Échales un vistazo.",
      ca: "Hem abaixat preus en tota la botiga, i es queden així. Fes-los una ullada.",
    },
  },
  {
    daysAgo: 9,
    at: "17:30",
    type: "tolgroup",
    target: "100",
    title: { es: "El domingo toca paella", ca: "Diumenge toca paella" },
    message: {
      es: "Arroz, verdura, carne y azafrán: todo lo que necesitas, junto.",
      ca: "Arròs, verdura, carn i safrà: tot el que necessites, junt.",
    },
    isRead: true,
  },
];

const OF_EMPAR: Draft[] = [
  {
    daysAgo: 0,
    at: "08:05",
    type: "coupons",
    picture: "coffee",
    title: { es: "Tus ofertas de hoy ya están aquí", ca: "Les teues ofertes de hui ja estan ací" },
    message: {
      es: "Café, pan de molde y yogur griego con descuento. Solo hoy y mañana.",
      ca: "Café, pa de motle i iogurt grec amb descompte. Només hui i demà.",
    },
  },
  {
    daysAgo: 1,
    at: "12:40",
    type: "favourite",
    title: { es: "Elige tus favoritos", ca: "Tria els teus favorits" },
    message: {
      es: "Aún puedes elegir productos con descuento para el próximo periodo.",
      ca: "Encara pots triar productes amb descompte per al pròxim període.",
    },
  },
  {
    daysAgo: 3,
    at: "09:00",
    type: "voucher",
    title: { es: "Ya tienes tu Cheque del mes", ca: "Ja tens el teu Xec del mes" },
    message: {
      es: "Tienes 18,40 € para tu próxima compra, en tienda u online.",
      ca: "Tens 18,40 € per a la teua pròxima compra, en botiga o en línia.",
    },
  },
  {
    daysAgo: 5,
    at: "19:20",
    type: "tolproduct",
    target: ownProduct("Horchata de chufa").code,
    picture: "horchata",
    title: { es: "Horchata recién hecha", ca: "Orxata acabada de fer" },
    message: {
      es: "Con chufa de Valencia y un 25 % de descuento con tu cupón.",
      ca: "Amb xufa de València i un 25 % de descompte amb el teu cupó.",
    },
    isRead: true,
  },
  {
    daysAgo: 12,
    at: "20:11",
    type: "ticket",
    title: { es: "Tu ticket de compra", ca: "El teu tiquet de compra" },
    message: {
      es: "Ya puedes consultar el ticket de tu última compra en la aplicación.",
      ca: "Ja pots consultar el tiquet de la teua última compra en l’aplicació.",
    },
    isRead: true,
  },
];

/** Early in the morning, today's notification would still lie in the future: it counts as sent just now. */
const notLater = (moment: Dayjs) => (moment.isAfter(dayjs()) ? dayjs() : moment);

const listOf = (drafts: Draft[], firstId: number): Notification[] =>
  drafts
    .toSorted((a, b) => a.daysAgo - b.daysAgo)
    .map(({ daysAgo, at, isRead = false, ...rest }, index) => {
      const [hour, minute] = at.split(":").map(Number);
      return {
        id: firstId + index,
        sentAt: notLater(dayFromToday(-daysAgo).hour(hour).minute(minute)).toISOString(),
        isRead,
        ...rest,
      };
    });

/** Notifications by member code, newest first. Those under "" are for everyone who is not logged in. */
export const createNotifications = ([empar, joan, lucia, vicent, nuria]: Member[]): Record<string, Notification[]> => ({
  "": listOf(GENERAL, 900),
  [empar.code]: listOf([...OF_EMPAR, ...GENERAL], 100),
  [joan.code]: listOf(GENERAL, 200),
  [lucia.code]: [],
  [vicent.code]: listOf(GENERAL, 400),
  [nuria.code]: [],
});
