import type { ReactNode } from 'react';
import { Listeners } from '../../shared/listeners';

export interface TopBar {
  readonly content: ReactNode;
  readonly announcement?: string | undefined;
  readonly dismiss: () => void;
}

interface TopBarEntry {
  readonly key: number;
  readonly bar: TopBar;
  readonly isShown: boolean;
}

/**
 * The confirmation bars at the top of the screen, the newest last. A hidden bar stays in `entries` until it has slid
 * out.
 */
class TopBars {
  entries: readonly TopBarEntry[] = [];
  private lastKey = 0;
  private readonly listeners = new Listeners<void>();

  readonly subscribe = this.listeners.add;

  show(bar: TopBar): void {
    const isListed = this.entries.some((entry) => entry.bar === bar);
    if (isListed) this.setShown(bar, true);
    else this.publish([...this.entries, { key: ++this.lastKey, bar, isShown: true }]);
  }

  /** Call it when the page changes: the bars are about the previous page, and would cover the top of the new one. */
  dismissAll(): void {
    for (const { bar, isShown } of this.entries) if (isShown) bar.dismiss();
  }

  hide(bar: TopBar): void {
    this.setShown(bar, false);
  }

  /** Removes a bar that has slid out, unless it was shown again. */
  remove(bar: TopBar): void {
    this.publish(this.entries.filter((entry) => entry.bar !== bar || entry.isShown));
  }

  private setShown(bar: TopBar, isShown: boolean): void {
    this.publish(this.entries.map((entry) => (entry.bar === bar ? { ...entry, isShown } : entry)));
  }

  private publish(entries: readonly TopBarEntry[]): void {
    this.entries = entries;
    this.listeners.notify();
  }
}

export const topBars = new TopBars();
