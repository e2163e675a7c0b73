/** A page cannot keep itself out of screenshots. */
export const blockScreenshots = async (): Promise<void> => {};

export const allowScreenshots = async (): Promise<void> => {};
