import type { Context } from "hono";
import { html } from "hono/html";
import { logo, type Markup, page } from "../../pages/page.ts";

const TEXTS = {
  es: {
    title: "Inicia sesión",
    intro: "Inicia sesión para disfrutar de todas las ventajas",
    login: "DNI o Nº Socio",
    password: "Contraseña",
    enter: "Acceder",
    leave: "Cancelar",
    wrong: "El usuario o la contraseña no son correctos.",
    codeIntro: "Te hemos enviado un código de seis cifras por correo electrónico.",
    code: "Código de verificación",
    wrongCode: "El código no es correcto.",
    refused: "No se puede abrir esta página",
  },
  ca: {
    title: "Inicia sessió",
    intro: "Inicia sessió per a gaudir de tots els avantatges",
    login: "DNI o Núm. Soci",
    password: "Contrasenya",
    enter: "Accedir",
    leave: "Cancel·lar",
    wrong: "L’usuari o la contrasenya no són correctes.",
    codeIntro: "T’hem enviat un codi de sis xifres per correu electrònic.",
    code: "Codi de verificació",
    wrongCode: "El codi no és correcte.",
    refused: "No es pot obrir esta pàgina",
  },
};

const languageOf = (c: Context) => (c.req.query("lang") === "ca" ? "ca" : "es");

/** A page that says which value in the address is not accepted. */
export function refusalPage(c: Context, value: string) {
  const lang = languageOf(c);
  const title = TEXTS[lang].refused;
  c.status(400);
  return page(c, { title, lang, body: html`<h1>${title}</h1><p>${value}</p>` });
}

type Form = { leaveTo: string; isWrong?: boolean };

function formPage(
  c: Context,
  { leaveTo, ...form }: { leaveTo: string; intro: string; error?: string; fields: Markup },
) {
  const lang = languageOf(c);
  const texts = TEXTS[lang];
  return page(c, {
    title: texts.title,
    lang,
    body: html`
      <div class="ground"></div>
      <div class="logo">${logo}</div>
      <p class="centred">${form.intro}</p>
      <form method="post">
        ${form.error && html`<p class="error" role="alert">${form.error}</p>`}
        ${form.fields}
        <button>${texts.enter}</button>
        <a class="button quiet" href="${leaveTo}">${texts.leave}</a>
      </form>`,
  });
}

export function passwordPage(c: Context, { leaveTo, isWrong, login = "" }: Form & { login?: string }) {
  const texts = TEXTS[languageOf(c)];
  const fields = html`
    <label>${texts.login}<input name="login" value="${login}" autocomplete="username" autocapitalize="characters" spellcheck="false" required /></label>
    <label>${texts.password}<input name="password" type="password" autocomplete="current-password" required /></label>`;
  return formPage(c, { leaveTo, intro: texts.intro, error: isWrong ? texts.wrong : undefined, fields });
}

/** The second step of the login. The token `factor` proves that the password was right. */
export function codePage(c: Context, { leaveTo, isWrong, factor }: Form & { factor: string }) {
  const texts = TEXTS[languageOf(c)];
  const fields = html`
    <input type="hidden" name="factor" value="${factor}" />
    <label>${texts.code}<input name="code" inputmode="numeric" autocomplete="one-time-code" maxlength="6" required autofocus /></label>`;
  return formPage(c, { leaveTo, intro: texts.codeIntro, error: isWrong ? texts.wrongCode : undefined, fields });
}
