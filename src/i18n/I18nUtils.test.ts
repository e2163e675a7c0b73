import { dayjs } from "#/core/model/dayjs";
import { I18nConstants } from "./I18nConstants";
import { I18nUtils } from "./I18nUtils";
import { connectLanguageToState } from "./locale";
import { TextsCa } from "./TextsCa";
import { type TextKey, TextsEs } from "./TextsEs";
import { TR } from "./TR";

let mockDeviceLocale = "";
const mockNativeCopy = jest.fn();
jest.mock("#/platform/deviceLocale", () => ({ getDeviceLocale: () => mockDeviceLocale }));
jest.mock("#/platform/nativeSettings", () => ({ writeAppLocale: (locale: string) => mockNativeCopy(locale) }));

const T = I18nConstants;

beforeEach(() => I18nUtils.setLocale("es"));

it.each<[TextKey, (string | number)[], string, string]>([
  [T.TR_X_PERCENT, [15], "15 %", "15 %"],
  [T.TR_PLACEHOLDER_A_LAS_PLACEHOLDER, ["18/06", "9:30"], "18/06 a las 9:30", "18/06 a les 9:30"],
  [T.TR_DE_VALOR_DIARIO, ["ignored"], "% de valor diario*", "% de valor diari*"],
  [T.TR_FACTURA_WARNING_TEXT_4, [], "900.123.456.", "900.123.456."],
])("%s with %j reads %s and %s", (key, values, spanish, valencian) => {
  expect(TR(key, ...values)).toBe(spanish);
  I18nUtils.setLocale("ca");
  expect(TR(key, ...values)).toBe(valencian);
});

it("has the same placeholders and line breaks in both languages", () => {
  const places = (text: string) => text.match(/%s|%%|\n/g)?.join("");
  const different = (Object.keys(TextsEs) as TextKey[]).filter(
    (key) => !TextsEs[key] || !TextsCa[key] || places(TextsEs[key]) !== places(TextsCa[key]),
  );
  expect(different).toEqual([]);
});

it("shows a missing Valencian text in Spanish, and an empty text as its key", () => {
  I18nUtils.setLocale("ca");
  I18nUtils.setTranslations("ca", { TR_ACEPTAR: undefined, TR_CANCELAR: "" });
  expect([TR(T.TR_ACEPTAR), TR(T.TR_CANCELAR), TR(T.TR_SIGUIENTE)]).toEqual(["Aceptar", "TR_CANCELAR", "Següent"]);
  I18nUtils.setTranslations("ca", TextsCa);
});

it("switches texts, dates, state and native side together", () => {
  const state = jest.fn();
  connectLanguageToState(state);
  const day = dayjs("2027-04-09");
  I18nUtils.setLocale("va");
  expect(I18nUtils.isValenciano()).toBe(true);
  expect(day.format("dddd D [de] MMMM")).toBe("divendres 9 d’abril");
  expect(state).toHaveBeenCalledWith("ca");
  expect(mockNativeCopy).toHaveBeenLastCalledWith("ca");
});

it.each([
  ["ca_ES", "es", "ca"],
  ["en_GB", "ca", "es"],
  ["ca", "es", "es"],
  ["", "ca", "ca"],
])("on a device set to '%s' while the app speaks %s it starts in %s", (device, before, after) => {
  I18nUtils.setLocale(before);
  mockDeviceLocale = device;
  I18nUtils.initialize();
  expect(I18nUtils.getLocale()).toBe(after);
});
