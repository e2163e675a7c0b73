const noNfc = async () => {
  throw new Error("Browsers have no NFC for this");
};

export const startNfc = (): Promise<void> => noNfc();

export const isNfcOn = (): Promise<boolean> => noNfc();

export const openNfcSettings = async (): Promise<void> => {};
