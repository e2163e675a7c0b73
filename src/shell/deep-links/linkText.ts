/** Takes the scheme off a link. */
export const removeHTTPS = (text: string) => text.replace(/^.*:\/\//, "");

/** Takes off the first "/", wherever it stands, and one at the end. */
export const removeInitialAndFinalBar = (text: string) => text.replace("/", "").replace(/\/$/, "");

/** The last piece of a link's path; nothing when the path ends in "/". */
export const getLastUrlCode = (text: string) => /\/([^/?]+)(?=\?|$)/.exec(text)?.[1];

/** A build without that host has no such links. */
export const isLinkTo = (host: string, link: string) => host !== "" && link.includes(host);
