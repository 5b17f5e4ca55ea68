/**
 * Several requests for the same thing can be on their way at once. They are numbered as they begin, so
 * that an old answer never takes the place of a newer one.
 */
export class RequestSequence {
  private begun = 0;
  private kept = 0;

  begin() {
    const request = ++this.begun;
    return {
      isLatest: (): boolean => request === this.begun,
      /** Whether this answer is the newest so far. It then counts as the one in use. */
      keep: (): boolean => {
        if (request < this.kept) return false;
        this.kept = request;
        return true;
      },
    };
  }
}
