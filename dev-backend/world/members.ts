import { createHash } from "node:crypto";
import { dayText } from "./days.ts";
import { type Place, placesOf, SPAIN } from "./places.ts";

/** A member of the club, as all services know them. */
export type Member = {
  /** What can be seen when logged in as this member, shown in the list of test members. */
  about: string;
  /** Store user id, the `tolId` of the store's tokens. */
  id: number;
  /** Member code. */
  code: string;
  /** Identity document, also the store's user name. */
  document: string;
  /** The digest that the older services compare. The identity provider's page computes it from the typed password. */
  passwordDigest: string;
  name: string;
  surname1: string;
  surname2: string;
  sex: "H" | "M";
  /** YYYY-MM-DD */
  birthday: string;
  email: string;
  /** A new e-mail that the member has not confirmed yet. */
  pendingEmail?: string;
  mobile: string;
  phone: string;
  language: string;
  /** YYYY-MM-DD */
  memberSince: string;
  address: MemberAddress;
  householdCode: string;
  /** Loyalty card, an EAN-13. */
  cardNumber: string;
  /** Code of the store where they joined. */
  store: string;
  /** How the club writes to them: by post or online. */
  channel: "post" | "online";
  refusesCommunications: boolean;
  refusesSegmentation: boolean;
  hasEcoTicket: boolean;
  allowsConnectOnBehalf: boolean;
  /** Asked for a second factor at login. */
  needsCode: boolean;
  /** The notification panel refuses their device. */
  isDeviceBlocked: boolean;
};

export type MemberAddress = Place & {
  streetType: string;
  street: string;
  annex: string;
  number: string;
  stair: string;
  floor: string;
  door: string;
  countryCode: string;
};

export const PASSWORD = "Compra2027!";
export const TWO_FACTOR_CODE = 123456;

/** The digest of a password that the app sends to the older services. */
export const digestOf = (password: string) => createHash("md5").update(password, "utf8").digest("hex");

const passwordDigest = digestOf(PASSWORD);

const base = {
  passwordDigest,
  phone: "",
  refusesCommunications: false,
  refusesSegmentation: false,
  hasEcoTicket: true,
  allowsConnectOnBehalf: true,
  needsCode: false,
  isDeviceBlocked: false,
} as const;

export const createMembers = (): Member[] => [
  {
    ...base,
    about: "a member of long standing: orders, lists, vouchers, coupons",
    id: 410201,
    code: "20184417",
    document: "12345678Z",
    name: "Empar",
    surname1: "Ferrandis",
    surname2: "Lloret",
    sex: "M",
    birthday: "1981-05-14",
    email: "empar.ferrandis@example.com",
    mobile: "600123456",
    phone: "960000012",
    language: "es",
    memberSince: "2009-10-03",
    address: {
      streetType: "CL",
      street: "Mestre Olmedilla",
      annex: "",
      number: "41",
      stair: "A",
      floor: "3",
      door: "6",
      ...placesOf("46005")[0],
      countryCode: SPAIN,
    },
    householdCode: "8814417",
    cardNumber: "2620184417005",
    store: "17",
    channel: "online",
  },
  {
    ...base,
    about: "is asked for the two-factor code 123456",
    id: 410202,
    code: "20311902",
    document: "23456789D",
    name: "Joan",
    surname1: "Climent",
    surname2: "Sanxis",
    sex: "H",
    birthday: `1974-${dayText(3, "MM-DD")}`,
    email: "joan.climent@example.com",
    mobile: "600234567",
    language: "ca",
    memberSince: "2015-02-18",
    address: {
      streetType: "AV",
      street: "del Riu Sec",
      annex: "",
      number: "9",
      stair: "",
      floor: "1",
      door: "2",
      ...placesOf("12003")[0],
      countryCode: SPAIN,
    },
    householdCode: "8811902",
    cardNumber: "2620311902008",
    store: "20",
    channel: "post",
    needsCode: true,
    hasEcoTicket: false,
  },
  {
    ...base,
    about: "new: no address, orders or vouchers yet",
    id: 410203,
    code: "20977350",
    document: "34567890V",
    name: "Lucía",
    surname1: "Ortega",
    surname2: "Baños",
    sex: "M",
    birthday: "1999-08-27",
    email: "lucia.ortega@example.com",
    mobile: "600345678",
    language: "es",
    memberSince: dayText(-12),
    address: {
      streetType: "CL",
      street: "dels Cistellers Vells",
      annex: "",
      number: "12",
      stair: "",
      floor: "5",
      door: "18",
      ...placesOf("46001")[0],
      countryCode: SPAIN,
    },
    householdCode: "8877350",
    cardNumber: "2620977350007",
    store: "11",
    channel: "online",
  },
  {
    ...base,
    about: "their device is refused",
    id: 410204,
    code: "20450066",
    document: "45678901G",
    name: "Vicent",
    surname1: "Roselló",
    surname2: "Mira",
    sex: "H",
    birthday: "1968-01-30",
    email: "vicent.rosello@example.com",
    mobile: "600456789",
    language: "ca",
    memberSince: "2018-06-09",
    address: {
      streetType: "PZ",
      street: "de les Tres Moreres",
      annex: "",
      number: "2",
      stair: "",
      floor: "2",
      door: "4",
      ...placesOf("46006")[0],
      countryCode: SPAIN,
    },
    householdCode: "8850066",
    cardNumber: "2620450066005",
    store: "20",
    channel: "online",
    isDeviceBlocked: true,
  },
  {
    ...base,
    about: "no analysis of her purchases, a voucher in preparation, a document that begins with 0",
    id: 410205,
    code: "20663184",
    document: "01234567L",
    name: "Núria",
    surname1: "Bataller",
    surname2: "Moll",
    sex: "M",
    birthday: "1990-11-02",
    email: "nuria.bataller@example.com",
    mobile: "600567890",
    language: "ca",
    memberSince: "2020-03-21",
    address: {
      streetType: "CL",
      street: "de la Séquia Alta",
      annex: "",
      number: "27",
      stair: "",
      floor: "4",
      door: "10",
      ...placesOf("46005")[0],
      countryCode: SPAIN,
    },
    householdCode: "8863184",
    cardNumber: "2620663184008",
    store: "17",
    channel: "online",
    refusesSegmentation: true,
  },
];
