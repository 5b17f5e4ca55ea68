/**
 * Puts values in the place of their names in a text. It replaces plainly, not by whole words: "#productTypes" is the
 * product type followed by an s. An empty value takes the space before it along, so that "Hi #firstName," becomes "Hi,".
 */
export function fill(text: string, values: Readonly<Record<string, string>>): string {
  return Object.entries(values).reduce((filled, [name, value]) => {
    const rest = value === '' ? filled.split(` #${name}`).join('') : filled;
    return rest.split(`#${name}`).join(value);
  }, text);
}
