/**
 * Collects the values of the first `timeLimit` milliseconds, and emits them as one array. Emits each later value in an
 * array of its own. If the source ends within the time limit, emits the array at once.
 */
export async function* bufferInitial<T>(
  source: AsyncGenerator<T>,
  timeLimit: number,
): AsyncGenerator<readonly T[]> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), timeLimit);
  });
  const values: T[] = [];
  let next = source.next();
  let result = await Promise.race([next, timeout]);
  while (result && !result.done) {
    values.push(result.value);
    next = source.next();
    result = await Promise.race([next, timeout]);
  }
  clearTimeout(timer);
  if (result || values.length > 0) yield values;
  for (let later = await next; !later.done; later = await source.next()) yield [later.value];
}
