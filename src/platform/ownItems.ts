/** The platform's own item in the secure store. It is no record: whoever clears the records does not see it. */
export const REMOTE_CONFIG_ITEM = "remote-config";
