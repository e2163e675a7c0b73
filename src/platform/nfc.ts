const noNfc = async () => {
  throw new Error("NFC is used on Android only");
};

export const startNfc = (): Promise<void> => noNfc();

export const isNfcOn = (): Promise<boolean> => noNfc();

export const openNfcSettings = async (): Promise<void> => {};
