/**
 * Detects stale responses when several requests for the same data are in flight. Call `begin()` before each request,
 * then check its response. `isLatest` allows only the newest request. `accept` also allows an earlier one until the
 * response to a newer one arrives.
 */
export class RequestSequence {
  private latestBegun = 0;
  private latestAccepted = 0;

  /** Makes the responses to all requests in flight stale: `isLatest` and `accept` then return false for them. */
  invalidate(): void {
    this.latestAccepted = ++this.latestBegun;
  }

  begin() {
    const request = ++this.latestBegun;
    return {
      /** False once a newer request has begun, or `invalidate` was called. */
      isLatest: (): boolean => request === this.latestBegun,
      /**
       * Call this once for each response. Returns false if the response to a newer request has already arrived. Then
       * ignore this response.
       */
      accept: (): boolean => {
        if (request < this.latestAccepted) return false;
        this.latestAccepted = request;
        return true;
      },
    };
  }
}
