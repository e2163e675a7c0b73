import dayjs, { type Dayjs, type PluginFunc } from "dayjs";
import ca from "dayjs/locale/ca";
import "dayjs/locale/es";
import customParseFormat from "dayjs/plugin/customParseFormat";
import duration from "dayjs/plugin/duration";
import utc from "dayjs/plugin/utc";

/** Catalan says "9 d’abril", where a pattern can only say "9 de abril". */
const catalanElision: PluginFunc = (_options, { prototype }) => {
  const { format } = prototype;
  prototype.format = function (this: Dayjs, pattern) {
    const text = format.call(this, pattern);
    return this.locale() === "ca" ? text.replace(/\bde (?=[ao])/g, "d’") : text;
  };
};

const lowerCase = (names: unknown) => (names as string[]).map((name) => name.toLowerCase());

dayjs.extend(customParseFormat);
dayjs.extend(duration);
dayjs.extend(utc);
dayjs.extend(catalanElision);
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
