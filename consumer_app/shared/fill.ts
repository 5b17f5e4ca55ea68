/**
 * Replaces each "#name" in a text with its value: "#productTypes" becomes the product type and an "s". If the value is
 * empty, also removes the space and the number sign before it: "Hi #firstName," becomes "Hi,", and "Order ##id" becomes
 * "Order".
 */
export function fill(text: string, values: Readonly<Record<string, string>>): string {
  return Object.entries(values).reduce((filled, [name, value]) => {
    const template = value === '' ? filled.replaceAll(new RegExp(` #?#${name}`, 'g'), '') : filled;
    return template.split(`#${name}`).join(value);
  }, text);
}

/** Like `fill`, for a text with "#count". Replaces "#plural" with "s", or with nothing if the count is 1. */
export const fillCount = (
  text: string,
  count: number | undefined,
  values?: Readonly<Record<string, string>>,
): string => fill(text, { count: String(count ?? ''), plural: count === 1 ? '' : 's', ...values });

/** Like `fill`, but returns `undefined` if a value that the text needs is missing or empty. */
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
