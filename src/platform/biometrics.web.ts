import type { AuthenticationRequest } from "./biometrics";

const noSensor = async () => {
  throw new Error("Browsers have no sensor for this");
};

export const getSensorType = (): Promise<string> => noSensor();

export const authenticate = (_request: AuthenticationRequest): Promise<void> => noSensor();

export const release = async (): Promise<void> => {};
