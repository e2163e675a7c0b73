const OPENED_BY_OTHER_APPS = ["tel:", "mailto:"];

export const openAddress = async (address: string): Promise<void> => {
  const { protocol } = new URL(address);
  if (OPENED_BY_OTHER_APPS.includes(protocol)) {
    location.assign(address);
    return;
  }
  // Addresses also come from outside: one that holds a script must not run in this page.
  const page = protocol === "http:" || protocol === "https:" ? window.open(address, "_blank") : null;
  if (!page) throw new Error(`The browser does not open ${address}`);
  page.opener = null;
};

let isLaunchLinkForgotten = false;

/** A link for the app travels in the page's address: "/?link=devivoz://cheques". */
export const getLaunchLink = async (): Promise<string | null> =>
  isLaunchLinkForgotten ? null : new URLSearchParams(location.search).get("link");

export function forgetLaunchLink() {
  isLaunchLinkForgotten = true;
}

/** No link reaches a page that is open already. */
export const onLink = (_listener: (event: { url: string }) => void) => () => {};

export const keepTapsForRestart = () => () => {};

export const openAppSettings = async (): Promise<void> => {};

export const openWifiSettings = async (): Promise<void> => {};
