import dayjs, { type Dayjs, type PluginFunc } from "dayjs";
import ca from "dayjs/locale/ca";
import "dayjs/locale/es";
import customParseFormat from "dayjs/plugin/customParseFormat";
import duration from "dayjs/plugin/duration";
import utc from "dayjs/plugin/utc";

/**
 * Writes every date in the app's language. By itself a date keeps the language in which it was made, and the state holds
 * dates from before a change. Catalan says "9 d’abril", where a pattern can only say "9 de abril".
 */
const appLanguage: PluginFunc = (_options, { prototype }) => {
  const { format } = prototype;
  prototype.format = function (this: Dayjs, pattern) {
    const language = dayjs.locale();
    const text = format.call(this.locale(language), pattern);
    return language === "ca" ? text.replace(/\bde (?=[ao])/g, "d’") : text;
  };
};

const lowerCase = (names: unknown) => (names as string[]).map((name) => name.toLowerCase());

dayjs.extend(customParseFormat);
dayjs.extend(duration);
dayjs.extend(utc);
dayjs.extend(appLanguage);
dayjs.locale(
  {
    ...ca,
    months: lowerCase(ca.months),
    monthsShort: lowerCase(ca.monthsShort),
    weekdays: lowerCase(ca.weekdays),
    weekdaysShort: lowerCase(ca.weekdaysShort),
    weekdaysMin: lowerCase(ca.weekdaysMin),
  },
  undefined,
  true,
);
dayjs.locale("es");

/** The date library, set up for the app's two languages. */
export { type Dayjs, dayjs };
