function decode(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

export const StringUtils = {
  /** The chain's services write the number of an identity document without the zeros that fill it up to nine places. */
  removeLeadingDNICeros: (document: string) => (document.length === 9 ? document.replace(/^0+/, "") : document),

  /** The fields of an address's query. */
  obtainQueryParams(url: string): Record<string, string> {
    const fields = (url.split("?")[1] ?? "").split("&").map((field) => field.split("="));
    return Object.fromEntries(
      fields.flatMap(([name, value]) => (value === undefined ? [] : [[name, decode(value.replaceAll("+", " "))]])),
    );
  },

  /** Lets an e-mail address that is too long for one line go on after its "@". */
  breakAfterAt: (email: string) => email.replace("@", "@\u200b"),

  /** Keeps a figure with its unit on one line, as in "1 l", and a single last sign with the word before: "Huevos M". */
  keepAmountsWhole: (text?: string | null) =>
    (text ?? "").replace(/(\d) (?=[€%]|[a-z]{1,3}\b)/gi, "$1\u00a0").replace(/ (?=\S$)/gm, "\u00a0"),

  /** `CommonUtils` has one for every word of a text. */
  capitalizeFirstLetter: (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase(),
};
