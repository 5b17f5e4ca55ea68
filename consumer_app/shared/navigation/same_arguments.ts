/** Returns all arguments except functions: each tap creates new ones, which are never equal. */
const dataOf = (props: object) =>
  Object.entries(props).filter(([, value]) => typeof value !== 'function');

const isPlain = (value: unknown): value is object =>
  Array.isArray(value) || Object.getPrototypeOf(value ?? 0) === Object.prototype;

/**
 * True if the values are equal. Compares plain objects and arrays by their content, since each tap creates new ones.
 */
const isSame = (one: unknown, other: unknown): boolean =>
  Object.is(one, other) || (isPlain(one) && isPlain(other) && sameArguments(one, other));

/** True if two taps would open a page with the same arguments, as a double tap does. */
export function sameArguments(one: object, other: object): boolean {
  const data = new Map(dataOf(other));
  const entries = dataOf(one);
  return (
    entries.length === data.size &&
    entries.every(([key, value]) => data.has(key) && isSame(value, data.get(key)))
  );
}
