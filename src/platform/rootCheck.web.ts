export const isDeviceRooted = async (): Promise<boolean> => false;
