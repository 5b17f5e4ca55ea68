/** The listeners of one kind of event, told in the order they came. */
export class Listeners<T> {
  private entries: { listener: (value: T) => void }[] = [];

  /** Gives what takes the listener away again. */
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
