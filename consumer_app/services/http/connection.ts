import { Listeners } from '../../shared/listeners';

/**
 * Detects whether the back end is reachable. A request without a response means that the connection is lost. The next
 * response to any request means that it has returned.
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

  /** Resolves when the connection has returned, or at once if it isn't lost. */
  async waitForReconnection(): Promise<void> {
    if (!this.isLost) return;
    await new Promise<void>((resolve) => {
      const stop = this.onReconnect(() => {
        stop();
        resolve();
      });
    });
  }

  /** Calls the listener each time the connection returns. Returns a function that removes the listener. */
  onReconnect(listener: () => void): () => void {
    return this.reconnections.add(listener);
  }
}
