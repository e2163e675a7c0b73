import { File, Paths } from "expo-file-system";

/** Downloads an address into the app's documents, under a name, and gives the file's path. */
export const downloadFile = async (address: string, name: string): Promise<string> => {
  // The name may come out of an address: it must not lead to another folder.
  const safeName = name.replace(/[^\w.-]/g, "_").replace(/^\.+/, "");
  const file = await File.downloadFileAsync(address, new File(Paths.document, safeName), { idempotent: true });
  return file.uri;
};

export const removeFile = (path: string): void => new File(path).delete();
