/**
 * Changes a text in what Expo has generated, once. Fails where it is not found, as after an update that has
 * written it anew.
 */
module.exports = (mod, text, changed) => {
  const { contents, path } = mod.modResults;
  if (contents.includes(changed)) return;
  if (!contents.includes(text)) throw new Error(`There is no "${text}" to change in ${path}`);
  mod.modResults.contents = contents.replace(text, () => changed);
};
