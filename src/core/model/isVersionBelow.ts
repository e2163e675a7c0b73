/** Compares dotted version numbers; a missing part counts as 0. */
export function isVersionBelow(version: string, minimum: string): boolean {
  const parts = version.split(".").map(Number);
  const wanted = minimum.split(".").map(Number);
  for (let index = 0; index < Math.max(parts.length, wanted.length); index++) {
    const difference = (parts[index] || 0) - (wanted[index] || 0);
    if (difference !== 0) return difference < 0;
  }
  return false;
}
