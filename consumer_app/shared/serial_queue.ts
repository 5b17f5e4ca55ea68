/** Does one thing after another, in the order in which they were asked for. */
export class SerialQueue {
  private latest: Promise<unknown> = Promise.resolve();

  run<T>(work: () => Promise<T>): Promise<T> {
    const turn = this.latest.then(work);
    this.latest = turn.catch(() => {});
    return turn;
  }
}

/** The same for each thing by itself: what concerns another one need not wait. */
export class KeyedSerialQueue<K> {
  private readonly queues = new Map<K, SerialQueue>();

  run<T>(key: K, work: () => Promise<T>): Promise<T> {
    const queue = this.queues.get(key) ?? new SerialQueue();
    this.queues.set(key, queue);
    return queue.run(work);
  }
}
