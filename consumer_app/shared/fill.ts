/**
 * Puts values in the place of their names in a text. It replaces plainly, not by whole words: "#productTypes" is the
 * product type followed by an s. An empty value takes the space and the number sign before it along, so that
 * "Hi #firstName," becomes "Hi," and "Order ##id" "Order".
 */
export function fill(text: string, values: Readonly<Record<string, string>>): string {
  return Object.entries(values).reduce((filled, [name, value]) => {
    const rest = value === '' ? filled.replaceAll(new RegExp(` #?#${name}`, 'g'), '') : filled;
    return rest.split(`#${name}`).join(value);
  }, text);
}

/** The same for a text with a "#count". Its "#plural" is the s that everything but a single one has. */
export const fillCount = (
  text: string,
  count: number | undefined,
  values?: Readonly<Record<string, string>>,
): string => fill(text, { count: String(count ?? ''), plural: count === 1 ? '' : 's', ...values });

/** Nothing for a text that names a value which is not known. */
export function fillKnown(
  text: string,
  values: Readonly<Record<string, string | undefined>>,
): string | undefined {
  const known: Record<string, string> = {};
  for (const [name, value] of Object.entries(values)) {
    if (value) known[name] = value;
    else if (text.includes(`#${name}`)) return undefined;
  }
  return fill(text, known);
}
