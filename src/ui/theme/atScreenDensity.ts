/** Phones pick the density of a picture by themselves. */
export const atScreenDensity = (picture: number) => picture;
