/**
 * Detects stale responses when several requests for the same data are in flight. Call `begin()` before each request.
 */
export class RequestSequence {
  private begun = 0;
  private kept = 0;

  /** Makes all requests in flight stale, without beginning another one: `isLatest` then returns false for them. */
  invalidate(): void {
    this.begun += 1;
  }

  begin() {
    const request = ++this.begun;
    return {
      /** True if no newer request has begun. */
      isLatest: (): boolean => request === this.begun,
      /**
       * Call this once for each response. Returns false if the response to a newer request has already arrived. Then
       * ignore this response.
       */
      keep: (): boolean => {
        if (request < this.kept) return false;
        this.kept = request;
        return true;
      },
    };
  }
}
