/** A page has no documents folder: the address itself serves. */
export const downloadFile = async (address: string, _name: string): Promise<string> => address;

export const removeFile = (_path: string): void => {};
