/** Inserts lines after the first match of a pattern. Without a match the build stops. */
module.exports = function insertAfter(source, pattern, lines) {
  if (source.includes(lines)) return source;
  if (!pattern.test(source)) throw new Error(`No place for "${lines.trim()}" in the generated native project`);
  return source.replace(pattern, (found) => `${found}\n${lines}`);
};
