/** The browser's bundle names each picture in its coarsest density only; the sharper files lie beside that one. */
export function atScreenDensity<Pictures extends object>(pictures: Pictures): Pictures {
  const density = Math.min(3, Math.ceil(devicePixelRatio));
  if (density > 1) {
    for (const picture of new Set<{ uri: string }>(Object.values(pictures))) {
      picture.uri = picture.uri.replace(/(@\dx)?(\.\w+)$/, `@${density}x$2`);
    }
  }
  return pictures;
}
