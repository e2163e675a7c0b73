/** The digits as they stand left of the middle, a dark module as 1. */
const LEFT = [
  "0001101",
  "0011001",
  "0010011",
  "0111101",
  "0100011",
  "0110001",
  "0101111",
  "0111011",
  "0110111",
  "0001011",
];
const RIGHT = LEFT.map((digit) => digit.replace(/./g, (module) => (module === "1" ? "0" : "1")));
const MIRRORED = RIGHT.map((digit) => [...digit].reverse().join(""));

/** The first digit has no modules of its own: it tells which of the next six are mirrored. */
const MIRRORED_PLACES = ["", "356", "346", "345", "256", "236", "234", "246", "245", "235"];

const EDGE = "101";
const MIDDLE = "01010";

/** The last digit makes the weighted sum end with 0. */
const isEan13 = (code: string) =>
  /^\d{13}$/.test(code) &&
  [...code].reduce((sum, digit, index) => sum + Number(digit) * (index % 2 ? 3 : 1), 0) % 10 === 0;

/** The barcode of a valid EAN-13, a dark module as 1 and a light one as 0. */
export function toEan13Bars(code: string): string | undefined {
  if (!isEan13(code)) return undefined;
  const [first, ...digits] = [...code].map(Number);
  const isMirrored = (place: number) => MIRRORED_PLACES[first].includes(String(place));
  const left = digits.slice(0, 6).map((digit, index) => (isMirrored(index + 1) ? MIRRORED : LEFT)[digit]);
  const right = digits.slice(6).map((digit) => RIGHT[digit]);
  return [EDGE, ...left, MIDDLE, ...right, EDGE].join("");
}
