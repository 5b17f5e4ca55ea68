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
    this.returns.tell();
  }

  /** Hears of the first reply after requests that got none. */
  onReturn(listener: () => void): () => void {
    return this.returns.add(listener);
  }
}
