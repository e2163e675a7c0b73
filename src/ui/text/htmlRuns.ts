type TextRun = { text: string; isBold: boolean; isItalic: boolean };

const UNSEEN = /<(script|style)\b[\s\S]*?(<\/\1\s*>|$)|<!--[\s\S]*?(-->|$)/gi;
const TAG = /(<\/?[a-z][a-z\d]*(?:\s[^>]*)?\/?>)/i;
/** Blocks begin and end with a line break. */
const BLOCKS = /\s*(?:<\/?(?:div|li|[uo]l|h[1-6]|tr|table|section|article|blockquote)(?:\s[^>]*)?>\s*)+/gi;
const BOLD = /^<\/?(b|strong)\b/i;
const ITALIC = /^<\/?(i|em)\b/i;
const ENTITIES: Record<string, string> = {
  amp: "&",
  lt: "<",
  gt: ">",
  quot: '"',
  apos: "'",
  nbsp: "\u00a0",
  euro: "€",
  iquest: "¿",
  iexcl: "¡",
  ordf: "ª",
  ordm: "º",
  middot: "·",
  bull: "•",
  deg: "°",
  hellip: "…",
  ndash: "–",
  mdash: "—",
  laquo: "«",
  raquo: "»",
  ldquo: "“",
  rdquo: "”",
  lsquo: "‘",
  rsquo: "’",
};
/** An accented letter is named by the letter and its accent, as in "&ntilde;". */
const ACCENTED = /^([a-z])(acute|grave|uml|tilde|cedil)$/i;
const ACCENTS: Record<string, string> = {
  acute: "\u0301",
  grave: "\u0300",
  uml: "\u0308",
  tilde: "\u0303",
  cedil: "\u0327",
};

/**
 * Splits a text with a few plain marks (line breaks, paragraphs, bold, italic) into runs of one look.
 * The text may come from outside: of any other mark only the words inside it remain.
 */
export function htmlRuns(html: string): TextRun[] {
  const runs: TextRun[] = [];
  let bold = 0;
  let italic = 0;
  const marked = html
    .replace(UNSEEN, "")
    .replace(/\r\n?/g, "\n")
    .replace(BLOCKS, "\n")
    .replace(/<br\s*\/?>/gi, "\n")
    .replace(/\s*<\/p\s*>\s*/gi, "\n\n")
    .trim();
  for (const part of marked.split(TAG)) {
    const step = part.startsWith("</") ? -1 : 1;
    if (!TAG.test(part)) {
      if (part) runs.push({ text: decode(part), isBold: bold > 0, isItalic: italic > 0 });
    } else if (BOLD.test(part)) bold = Math.max(0, bold + step);
    else if (ITALIC.test(part)) italic = Math.max(0, italic + step);
  }
  return runs;
}

function decode(text: string): string {
  return text.replace(/&(?:#(\d{1,6})|#x([\da-f]{1,5})|([a-z]+));/gi, (written, decimal, hex, name) => {
    const [, letter, accent] = ACCENTED.exec(name) ?? [];
    if (letter) return (letter + ACCENTS[accent.toLowerCase()]).normalize("NFC");
    if (name) return ENTITIES[name.toLowerCase()] ?? written;
    return String.fromCodePoint(decimal ? Number(decimal) : Number.parseInt(hex, 16));
  });
}
