import type { ReactNode } from 'react';
import { Listeners } from '../../shared/listeners';

export interface TopBar {
  readonly content: ReactNode;
  readonly announcement?: string | undefined;
  readonly dismiss: () => void;
}

interface StagedBar {
  readonly key: number;
  readonly bar: TopBar;
  readonly isShown: boolean;
}

/**
 * The confirmation bars at the top of the screen, the newest last. A hidden bar stays in `bars` until it has slid out.
 */
class TopSheetStage {
  bars: readonly StagedBar[] = [];
  private lastKey = 0;
  private readonly listeners = new Listeners<void>();

  readonly subscribe = this.listeners.add;

  show(bar: TopBar): void {
    const isStaged = this.bars.some((staged) => staged.bar === bar);
    if (isStaged) this.setShown(bar, true);
    else this.publish([...this.bars, { key: ++this.lastKey, bar, isShown: true }]);
  }

  /** Call it when the page changes: the bars are about the previous page, and would cover the top of the new one. */
  dismissAll(): void {
    for (const { bar, isShown } of this.bars) if (isShown) bar.dismiss();
  }

  hide(bar: TopBar): void {
    this.setShown(bar, false);
  }

  /** Removes a bar that has slid out, unless it was shown again. */
  remove(bar: TopBar): void {
    this.publish(this.bars.filter((staged) => staged.bar !== bar || staged.isShown));
  }

  private setShown(bar: TopBar, isShown: boolean): void {
    this.publish(this.bars.map((staged) => (staged.bar === bar ? { ...staged, isShown } : staged)));
  }

  private publish(bars: readonly StagedBar[]): void {
    this.bars = bars;
    this.listeners.notify();
  }
}

export const topSheetStage = new TopSheetStage();
