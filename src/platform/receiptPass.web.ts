/** A browser holds no key to prove a pass with: it names the member and leaves the decision to the service. */
export const getServicePass = async ({ dni }: { apiKey: string; dni: string }): Promise<string> => dni;
