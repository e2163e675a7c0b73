export const restartApp = async () => location.reload();

/** A page cannot close itself. */
export const exitApp = () => {};
