/** Phones have back buttons and gestures of their own. */
export const useBrowserBack = () => {};
