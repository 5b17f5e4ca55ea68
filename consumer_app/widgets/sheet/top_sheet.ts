import type { ReactNode } from 'react';
import { topBars } from './top_bars';
import type { TopBar } from './top_bars';

const displayTime = 3500;

/** A short confirmation that slides down from the top of the screen, and disappears automatically. */
export class TopSheet {
  private bar: TopBar | undefined;
  private dismissTimer: ReturnType<typeof setTimeout> | undefined;

  /**
   * Sets the content of the bar. Only the first call has an effect. VoiceOver on iOS reads `announcement`, because it
   * doesn't read new content automatically.
   */
  buildBar(content: ReactNode, announcement?: string): void {
    this.bar ??= { content, announcement, dismiss: () => this.dismissBar() };
  }

  /** Shows the bar for 3.5 seconds, or for another 3.5 seconds if it is already visible. */
  updateBar(): void {
    if (!this.bar) throw new Error('The top sheet has no content yet');
    topBars.show(this.bar);
    clearTimeout(this.dismissTimer);
    this.dismissTimer = setTimeout(() => this.dismissBar(), displayTime);
  }

  dismissBar(): void {
    clearTimeout(this.dismissTimer);
    if (this.bar) topBars.hide(this.bar);
  }
}
