/**
 * All that a source has given by its end, or after `patience`, if that is earlier. From then on each value as
 * it comes.
 */
export async function* bufferInitial<T>(
  source: AsyncGenerator<T>,
  patience: number,
): AsyncGenerator<readonly T[]> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const isTooLong = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), patience);
  });
  const values: T[] = [];
  let next = source.next();
  let result = await Promise.race([next, isTooLong]);
  while (result && !result.done) {
    values.push(result.value);
    next = source.next();
    result = await Promise.race([next, isTooLong]);
  }
  clearTimeout(timer);
  if (result || values.length > 0) yield values;
  for (let late = await next; !late.done; late = await source.next()) yield [late.value];
}
