/** A page has no native side that would read it. */
export const writeAppLocale = (_locale: string) => {};
