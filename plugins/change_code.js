/**
 * Replaces a text in a file that Expo has generated. Throws if the text is missing, for example after an update of
 * Expo.
 */
module.exports = (mod, text, replacement) => {
  const { contents, path } = mod.modResults;
  if (contents.includes(replacement)) return;
  if (!contents.includes(text))
    throw new Error(`The text "${text}" to replace is missing in ${path}`);
  mod.modResults.contents = contents.replace(text, () => replacement);
};
