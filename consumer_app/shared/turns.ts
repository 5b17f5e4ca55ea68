/** Does one thing after another, in the order in which they were asked for. */
export class Turns {
  private latest: Promise<unknown> = Promise.resolve();

  take<T>(work: () => Promise<T>): Promise<T> {
    const turn = this.latest.then(work);
    this.latest = turn.catch(() => {});
    return turn;
  }
}

/** The same for each thing by itself: what concerns another one need not wait. */
export class TurnsFor<K> {
  private readonly turns = new Map<K, Turns>();

  take<T>(key: K, work: () => Promise<T>): Promise<T> {
    const turns = this.turns.get(key) ?? new Turns();
    this.turns.set(key, turns);
    return turns.take(work);
  }
}
