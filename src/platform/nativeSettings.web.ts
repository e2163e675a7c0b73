/** Tells the page's language, which screen readers and translators go by. */
export const writeAppLocale = (locale: string) => {
  document.documentElement.lang = locale;
};
