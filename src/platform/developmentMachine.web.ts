/** A browser in development runs on the machine itself. */
export const developmentMachine: string | undefined = undefined;
