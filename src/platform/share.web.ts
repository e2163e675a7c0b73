import type { Shared } from "./share";

/** Copies the text where the browser has no share sheet, and gives whether it did. */
export const share = async ({ message, title, url }: Shared): Promise<boolean> => {
  if ("share" in navigator) {
    await navigator.share({ text: message, title, url });
    return false;
  }
  await (navigator as Navigator).clipboard.writeText([message, url].filter(Boolean).join(" "));
  return true;
};

export const shareFile = async (path: string): Promise<void> => {
  await share({ message: "", url: path });
};
