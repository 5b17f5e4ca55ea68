/** What is on its way already, by what it is: whoever asks for the same meanwhile gets what comes of it, too. */
export class Underway<K, T> {
  private readonly work = new Map<K, Promise<T>>();

  find(key: K): Promise<T> | undefined {
    return this.work.get(key);
  }

  /** For keys that are records, of which two can mean the same. */
  findBy(isMeant: (key: K) => boolean): Promise<T> | undefined {
    return [...this.work].find(([key]) => isMeant(key))?.[1];
  }

  share(key: K, begin: () => Promise<T>): Promise<T> {
    const former = this.work.get(key);
    if (former) return former;
    const begun = begin().finally(() => this.work.delete(key));
    this.work.set(key, begun);
    return begun;
  }
}
