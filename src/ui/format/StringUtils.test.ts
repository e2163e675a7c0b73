import { StringUtils } from "./StringUtils";

it.each([
  ["012345678", "12345678"],
  ["01234567", "01234567"],
  ["12345678Z", "12345678Z"],
])("writes the document %s as %s", (document, short) => {
  expect(StringUtils.removeLeadingDNICeros(document)).toBe(short);
});

it.each([
  ["Aceite, botella 1 l", "Aceite, botella 1_l"],
  ["6 € en tu compra de 60 €", "6_€ en tu compra de 60_€"],
  ["Huevos camperos M", "Huevos camperos_M"],
  ["Riviro Deduv +\nZod azudezeru", "Riviro Deduv_+\nZod azudezeru"],
])("keeps together what belongs together in %j", (text, kept) => {
  expect(StringUtils.keepAmountsWhole(text)).toBe(kept.replaceAll("_", "\u00a0"));
});

it("reads an address's query, even if it is badly encoded", () => {
  const url = "app://in?code=abc&state=x%2By+z&a=b=c&broken=%&empty=&bare";
  const fields = { code: "abc", state: "x+y z", a: "b", broken: "%", empty: "" };
  expect(StringUtils.obtainQueryParams(url)).toEqual(fields);
  expect(StringUtils.obtainQueryParams("app://in")).toEqual({});
});
