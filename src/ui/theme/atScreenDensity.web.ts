const density = Math.min(3, Math.ceil(devicePixelRatio));

/** The browser's bundle names each picture in its coarsest density only; the sharper files lie beside that one. */
export const atScreenDensity = (picture: { uri: string }) =>
  density > 1 ? { ...picture, uri: picture.uri.replace(/(@\dx)?(\.\w+)$/, `@${density}x$2`) } : picture;
