/** Base64 of texts whose characters are one byte each. */
export const Base64Codec = {
  btoa(text = "") {
    if (/[^\0-\xff]/.test(text)) {
      throw new Error("'btoa' failed: The string to be encoded contains characters outside of the Latin1 range.");
    }
    return btoa(text);
  },

  /** Passes over characters that are not Base64. */
  atob(text = "") {
    const letters = text.replace(/=+$/, "");
    if (letters.length % 4 === 1) {
      throw new Error("'atob' failed: The string to be decoded is not correctly encoded.");
    }
    return atob(letters.replace(/[^A-Za-z0-9+/]/g, ""));
  },
};
