import { CommonUtils } from "./CommonUtils";

const address = { street: "Mayor", number: 5, stair: "A", zipCode: "46001", floor: 2, letter: "B", city: "Valencia" };

type Name = keyof typeof CommonUtils;

it.each<[Name, unknown[], unknown]>([
  ["isSameDay", ["2027-03-09T00:00:01", new Date(2027, 2, 9, 23)], true],
  ["isSameDay", ["2027-03-09T23:59:59", "2027-03-10T00:00:00"], false],
  ["isSameDay", ["no date", "no date"], false],
  ["capitalizeFirstLetter", ["  josé  MARÍA "], "José  María "],
  ["capitalizeFirstLetter", ["D'ALÒS-MONER"], "D'Alòs-Moner"],
  ["isValidPhoneNumber", ["900000000"], true],
  ["isValidPhoneNumber", ["666666666"], false],
  ["isValidPhoneNumber", ["960 123 45"], false],
  ["isValidPhoneNumber", ["+34960123456"], false],
  ["formatNumber", [1234.5], "1234,50"],
  ["formatNumber", [-2.345], "-2,35"],
  ["formatNumber", [0.615], "0,61"],
  ["formatNumber", [0.125], "0,13"],
  ["formatNumber", [" 12.5 €"], "12,50"],
  ["formatNumber", [0], "0,00"],
  ["formatNumber", [undefined, 0], "0"],
  ["formatChequeCode", ["42"], "000042"],
  ["formatChequeCode", ["1234567"], "1234567"],
  ["formatChequeCode", [""], "------"],
  ["formatUserFullName", ["ana", "", "GARCÍA"], "Ana  García"],
  ["formatUserLvText", [3], "Nivel 3"],
  ["formatUserLvText", [0], ""],
  ["formatCompleteAddress", [address, true], " Mayor, 5\u00a0A\u00a02\u00a0B, Valencia"],
  ["formatCompleteAddress", [{ ...address, floor: "" }], " Mayor, 5\u00a0A"],
  ["formatCompleteAddressAlt", [{ ...address, streetType: "Calle" }], "Calle Mayor, 5A, 46001, 2B"],
  ["formatCompleteAddressAlt", [{ ...address, number: 0, floor: 0 }], " Mayor, 46001"],
  ["isPasswordValid", ["Abcdefg1·x"], true],
  ["isPasswordValid", ["Abcdef1·x"], false],
  ["isPasswordValid", ["Abcdefg 1·x"], false],
  ["isPasswordValid", ["Ñbcdefg1·x"], false],
  ["isPasswordValid", ["Abcdefg1€x"], false],
  ["formatCreditCard", ["12345"], "1234   5"],
  ["formatPhoneNumber", ["960123456"], "96 012 34 56"],
  ["formatPhoneNumber", ["9601"], "96 01"],
  ["isHTML", ["uno\n</b\n>"], true],
  ["isHTML", ["1 < 2 > 0"], false],
])("%s%j gives %j", (name, values, expected) => {
  expect((CommonUtils[name] as (...args: unknown[]) => unknown)(...values)).toBe(expected);
});

it("accepts a missing value without failing", () => {
  const answers = Object.entries(CommonUtils).map(([name, ask]) => [name, (ask as (value?: unknown) => unknown)()]);
  expect(Object.fromEntries(answers)).toMatchObject({
    isSameDay: false,
    objectHasValues: false,
    formatCompleteAddress: "",
    formatCompleteAddressAlt: "",
    formatCreditCard: "",
    formatPhoneNumber: "",
    formatUserFullName: "",
    isPasswordValid: false,
  });
});
