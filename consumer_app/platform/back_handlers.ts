/** Handlers for the system's Back action. `goBack` calls them from the newest to the oldest, until one returns true. */
export class BackHandlers {
  private entries: { handler: () => boolean }[] = [];

  add(handler: () => boolean): () => void {
    const entry = { handler };
    this.entries = [entry, ...this.entries];
    return () => {
      this.entries = this.entries.filter((other) => other !== entry);
    };
  }

  goBack(): boolean {
    return this.entries.some(({ handler }) => handler());
  }

  clear(): void {
    this.entries = [];
  }
}
