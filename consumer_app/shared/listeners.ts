/** Calls its listeners in the order in which they were added. */
export class Listeners<T> {
  private entries: { listener: (value: T) => void }[] = [];

  /** Returns a function that removes the listener. */
  readonly add = (listener: (value: T) => void): (() => void) => {
    const entry = { listener };
    this.entries = [...this.entries, entry];
    return () => {
      this.entries = this.entries.filter((other) => other !== entry);
    };
  };

  notify(value: T): void {
    for (const { listener } of this.entries) listener(value);
  }

  clear(): void {
    this.entries = [];
  }
}
