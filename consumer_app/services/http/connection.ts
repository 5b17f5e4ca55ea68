import { Listeners } from '../../shared/listeners';

/**
 * Tracks whether the back end is reachable. The connection counts as lost after a request without a response, and as
 * restored after the next response to any request.
 */
export class Connection {
  private readonly reconnections = new Listeners<void>();
  /** True if the latest request got no response. */
  isLost = false;

  markDisconnected(): void {
    this.isLost = true;
  }

  markConnected(): void {
    if (!this.isLost) return;
    this.isLost = false;
    this.reconnections.notify();
  }

  /** Resolves when the connection is restored, or at once if it isn't lost. */
  async waitForReconnection(): Promise<void> {
    if (!this.isLost) return;
    await new Promise<void>((resolve) => {
      const stop = this.onReconnect(() => {
        stop();
        resolve();
      });
    });
  }

  /** Calls the listener each time the connection is restored. Returns a function that removes the listener. */
  onReconnect(listener: () => void): () => void {
    return this.reconnections.add(listener);
  }
}
