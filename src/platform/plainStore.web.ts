/** Sets the items apart from what libraries keep in the browser's storage. */
const PREFIX = "plain:";

export const getItem = async (key: string) => localStorage.getItem(PREFIX + key);

export const setItem = async (key: string, text: string) => localStorage.setItem(PREFIX + key, text);

export const removeItem = async (key: string) => localStorage.removeItem(PREFIX + key);

export const getAllKeys = async () =>
  Object.keys(localStorage)
    .filter((key) => key.startsWith(PREFIX))
    .map((key) => key.slice(PREFIX.length));
