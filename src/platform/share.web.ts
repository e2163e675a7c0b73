import type { Shared } from "./share";

/** Copies the text where the browser has no share sheet. */
export const share = async ({ message, title, url }: Shared): Promise<void> => {
  if ("share" in navigator) await navigator.share({ text: message, title, url });
  else await (navigator as Navigator).clipboard.writeText([message, url].filter(Boolean).join(" "));
};

export const shareFile = (path: string): Promise<void> => share({ message: "", url: path });
