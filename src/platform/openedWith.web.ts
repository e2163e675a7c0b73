/** A page that loads again keeps its address, and with it the link. */
export const takeFromLastRun = () => {};
