/** Deduplicates requests in flight: calls with the same key share one promise. */
export class InFlight<K, T> {
  private readonly promises = new Map<K, Promise<T>>();

  find(key: K): Promise<T> | undefined {
    return this.promises.get(key);
  }

  /**
   * Finds a request in flight by its key: the first one for which `matches` returns true. Use this if the keys are
   * objects, since different objects can describe the same request.
   */
  findBy(matches: (key: K) => boolean): Promise<T> | undefined {
    return [...this.promises].find(([key]) => matches(key))?.[1];
  }

  share(key: K, begin: () => Promise<T>): Promise<T> {
    const previous = this.promises.get(key);
    if (previous) return previous;
    const promise = begin().finally(() => this.promises.delete(key));
    this.promises.set(key, promise);
    return promise;
  }
}

/**
 * Deduplicates changes in flight of one setting, such as the default card. Choosing card A twice sends one request.
 * Choosing A, B and A again sends three requests, since the last choice must win.
 */
export class LatestInFlight<K, T> {
  private readonly latest = new Map<K, { choice: unknown; work: Promise<T> }>();

  share(kind: K, choice: unknown, begin: () => Promise<T>): Promise<T> {
    const previous = this.latest.get(kind);
    if (previous && previous.choice === choice) return previous.work;
    const work = begin().finally(() => {
      if (this.latest.get(kind)?.work === work) this.latest.delete(kind);
    });
    this.latest.set(kind, { choice, work });
    return work;
  }
}
