import { htmlRuns } from "./htmlRuns";

/** Marks bold text with *stars* and italic text with _underscores_. */
function drawn(html: string) {
  return htmlRuns(html)
    .map(
      ({ text, isBold, isItalic }) =>
        `${isBold ? "*" : ""}${isItalic ? "_" : ""}${text}${isItalic ? "_" : ""}${isBold ? "*" : ""}`,
    )
    .join("");
}

it.each([
  ["line breaks of both kinds", "uno\ndos<br/>tres", "uno\ndos\ntres"],
  ["paragraphs, without an empty line after the last", "<p>uno</p>\n<p>dos</p>", "uno\n\ndos"],
  ["blocks and lists", "Uno<div>Dos</div><ul>\n<li>tres</li><li>cuatro</li></ul>", "Uno\nDos\ntres\ncuatro"],
  ["bold and italic, also nested", "a <b>b <em>c</em></b> <STRONG>d</STRONG>", "a *b **_c_* *d*"],
  ["a tag closed once too often", "a</b></b> <b>b</b>", "a *b*"],
  ["entities", "A&amp;B &lt;b&gt; 5&nbsp;&euro; &#233; &#xe9; &otro;", "A&B <b> 5\u00a0€ é é &otro;"],
  [
    "a Spanish editor's marks",
    "&iquest;Ma&ntilde;ana, &Aacute;gata? L&rsquo;Horta&hellip;",
    "¿Mañana, Ágata? L’Horta…",
  ],
  ["an entity whose number is no character", "&#99999999;", "&#99999999;"],
  ["only the text of other tags", '<a href="javascript:x()">aquí</a><img src=x onerror=x()>', "aquí"],
  ["no scripts, styles and comments", "a<script>x()</script><style>b{}</style><!-- c -->d<script>x()", "ad"],
  ["signs that are no tags", "1 < 2 > 0, <marta@correo.es>, '<!DOCTYPE'", "1 < 2 > 0, <marta@correo.es>, '<!DOCTYPE'"],
])("draws %s", (_, html, expected) => {
  expect(drawn(html)).toBe(expected);
});
