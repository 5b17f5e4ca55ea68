import { Listeners } from '../../shared/listeners';

/**
 * Detects whether the back end is reachable. The connection counts as lost after a request without a response. It
 * returns with the next response to any request.
 */
export class Connection {
  private readonly returns = new Listeners<void>();
  /** True if the latest request got no response. */
  isLost = false;

  noteLoss(): void {
    this.isLost = true;
  }

  noteReply(): void {
    if (!this.isLost) return;
    this.isLost = false;
    this.returns.notify();
  }

  /** Resolves when the connection has returned, or at once if it isn't lost. */
  async untilReturn(): Promise<void> {
    if (!this.isLost) return;
    await new Promise<void>((resolve) => {
      const stop = this.onReturn(() => {
        stop();
        resolve();
      });
    });
  }

  /** Calls the listener each time the connection returns. Returns a function that removes the listener. */
  onReturn(listener: () => void): () => void {
    return this.returns.add(listener);
  }
}
