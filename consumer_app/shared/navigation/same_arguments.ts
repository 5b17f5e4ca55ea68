/** Functions say nothing: each tap makes its own. */
const dataOf = (props: object) =>
  Object.entries(props).filter(([, value]) => typeof value !== 'function');

const isPlain = (value: unknown): value is object =>
  Array.isArray(value) || Object.getPrototypeOf(value ?? 0) === Object.prototype;

/** Each tap also makes its own places on the screen, and names of walls. */
const isSame = (one: unknown, other: unknown): boolean =>
  Object.is(one, other) || (isPlain(one) && isPlain(other) && sameArguments(one, other));

/** Whether two taps ask for the same page. */
export function sameArguments(one: object, other: object): boolean {
  const data = new Map(dataOf(other));
  const entries = dataOf(one);
  return (
    entries.length === data.size &&
    entries.every(([key, value]) => data.has(key) && isSame(value, data.get(key)))
  );
}
