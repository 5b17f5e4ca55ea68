/**
 * Results in the order of their requests, once all are there. When that takes longer than `patience`,
 * those that have come are enough for a start, and each later one joins behind them.
 */
export async function* gather<T>(
  requests: readonly Promise<T | undefined>[],
  patience: number,
): AsyncGenerator<readonly T[]> {
  const arrivals = requests.map(async (request, place) => ({ place, result: await request }));
  const pending = new Map(arrivals.entries());
  let timer: ReturnType<typeof setTimeout> | undefined;
  const isTooLong = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), patience);
  });
  const found: (T | undefined)[] = [];
  while (pending.size > 0) {
    const arrival = await Promise.race([...pending.values(), isTooLong]);
    if (!arrival) break;
    pending.delete(arrival.place);
    found[arrival.place] = arrival.result;
  }
  clearTimeout(timer);

  let results = found.filter((result) => result !== undefined);
  if (results.length > 0) yield results;
  while (pending.size > 0) {
    const { place, result } = await Promise.race(pending.values());
    pending.delete(place);
    if (result === undefined) continue;
    results = [...results, result];
    yield results;
  }
  if (results.length === 0) yield results;
}
