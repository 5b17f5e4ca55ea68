import { Listeners } from '../../shared/listeners';

/** What the requests of the app tell about the connection. */
export class Connection {
  private readonly returns = new Listeners<void>();
  /** The latest request got no reply. */
  isLost = false;

  noteLoss(): void {
    this.isLost = true;
  }

  noteReply(): void {
    if (!this.isLost) return;
    this.isLost = false;
    this.returns.notify();
  }

  /** Waits for the first reply after requests that got none. */
  async untilReturn(): Promise<void> {
    if (!this.isLost) return;
    await new Promise<void>((resolve) => {
      const stop = this.onReturn(() => {
        stop();
        resolve();
      });
    });
  }

  /** Hears of the first reply after requests that got none. */
  onReturn(listener: () => void): () => void {
    return this.returns.add(listener);
  }
}
