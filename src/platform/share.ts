import { Platform, Share } from "react-native";

export type Shared = {
  message: string;
  title?: string;
  subject?: string;
  /** A web address, or on iOS also a file's. */
  url?: string;
};

/**
 * Opens the system's share sheet; resolves also when the member closes it. Gives whether the text was copied instead,
 * which only browsers do.
 */
export const share = async ({ message, title, subject, url }: Shared): Promise<boolean> => {
  // Android's sheet takes one text only.
  const text = Platform.OS === "android" && url ? `${message} ${url}`.trim() : message;
  const content = { message: text, title };
  // An empty address would share the app's own folder on iOS.
  await Share.share(url ? { ...content, url } : content, { subject, dialogTitle: title });
  return false;
};

export const shareFile = async (path: string): Promise<void> => {
  await Share.share({ url: path });
};
