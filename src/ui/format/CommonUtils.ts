import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";

type Text = string | null | undefined;

/** An address as the back ends give it. */
type PostalAddress = {
  streetType?: string | null;
  street?: string | null;
  number?: string | number | null;
  stair?: string | number | null;
  floor?: string | number | null;
  letter?: string | null;
  zipCode?: string | number | null;
  city?: string | null;
};

type Part = [separator: string, value: string | number | false | null | undefined];

/** Each value behind its separator; a missing one leaves nothing. */
const written = (parts: Part[]) => parts.map(([separator, value]) => (value ? `${separator}${value}` : "")).join("");

const startOfDay = (date: Date | string) => new Date(date).setHours(0, 0, 0, 0);

/** The same day of the local calendar. */
const isSameDay = (a: Date | string | null | undefined, b: Date | string | null | undefined) =>
  !!a && !!b && startOfDay(a) === startOfDay(b);

function capitalizeFirstLetter(text: Text) {
  return (text ?? "")
    .split(" ")
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase())
    .join(" ")
    .replace(/^ +/, "")
    .replace(/['’-]./g, (next) => next.toUpperCase());
}

/** Nine digits without blanks or prefix, not all the same. */
const isValidPhoneNumber = (text: Text) => /^(\d)(?!\1{8})\d{8}$/.test(text ?? "");

/** With a decimal comma and without thousands separators: 1234.5 gives "1234,50". */
function formatNumber(value: number | string | null | undefined, decimals = 2) {
  if (!value && value !== 0) return decimals === 0 ? "0" : "0,00";
  return Number.parseFloat(String(value)).toFixed(decimals).replace(".", ",");
}

const formatChequeCode = (code: Text) => (code ? code.padStart(6, "0") : "------");

const formatUserFullName = (...parts: Text[]) => parts.map(capitalizeFirstLetter).join(" ").trim();

const objectHasValues = (record: object | null | undefined) => !!record && Object.keys(record).length > 0;

const formatUserLvText = (level: string | number | null | undefined) =>
  level ? TR(I18nConstants.TR_PLACEHOLDER_NIVEL, level) : "";

/** What follows the street's number stays on its line. */
function formatCompleteAddress(address: PostalAddress | null | undefined, withCity = false) {
  const { streetType, street, number, stair, floor, letter, city } = address ?? {};
  return written([
    ["", streetType],
    [" ", street],
    [", ", number],
    ["\u00a0", stair],
    ["\u00a0", floor],
    ["\u00a0", floor && letter],
    [", ", withCity && city],
  ]);
}

/** Stair and letter stand right behind their figures, the postal code before the floor. */
function formatCompleteAddressAlt(address: PostalAddress | null | undefined) {
  const { streetType, street, number, stair, zipCode, floor, letter } = address ?? {};
  return written([
    ["", streetType],
    [" ", street],
    [", ", number],
    ["", number && stair],
    [", ", zipCode],
    [", ", floor],
    ["", floor && letter],
  ]);
}

/** Ten characters or more without white space, with a digit, a capital, a small letter and a symbol. */
function isPasswordValid(text: Text) {
  const rules = [/^\S{10,}$/, /[0-9]/, /[A-Z]/, /[a-z]/, /[!·$%&/()=?¿¡'#|ªº^+*[\]{}¨´<>,;.:\-_@"\\]/];
  return rules.every((rule) => rule.test(text ?? ""));
}

const formatCreditCard = (number: Text) => (number ?? "").match(/.{1,4}/gs)?.join("   ") ?? "";

const isHTML = (text: Text) => /<\/?[a-z].*>/is.test(text ?? "");

const returnAsError = (value: unknown) => (value instanceof Error ? value : new Error(String(value)));

/** 960 123 456 as Spaniards read it out: "96 012 34 56". */
function formatPhoneNumber(digits: Text) {
  const [, area = "", exchange = "", rest = ""] = /^(.{0,2})(.{0,3})(.*)$/s.exec(digits ?? "") ?? [];
  return [area, exchange, ...(rest.match(/.{1,2}/gs) ?? [])].filter(Boolean).join(" ");
}

/** Turns values into what people read, and checks what they type. A missing value never fails. */
export const CommonUtils = {
  isSameDay,
  capitalizeFirstLetter,
  isValidPhoneNumber,
  formatNumber,
  formatChequeCode,
  formatUserFullName,
  objectHasValues,
  formatUserLvText,
  formatCompleteAddress,
  formatCompleteAddressAlt,
  isPasswordValid,
  formatCreditCard,
  isHTML,
  returnAsError,
  formatPhoneNumber,
};
