import type { ReactNode } from 'react';
import { topSheetStage } from './top_sheet_stage';
import type { TopBar } from './top_sheet_stage';

const shownFor = 3500;

/** A short confirmation that slides down over whatever page is in front, and goes by itself. */
export class TopSheet {
  private bar: TopBar | undefined;
  private dismissTimer: ReturnType<typeof setTimeout> | undefined;

  /** Prepares the content once. `announcement` is read out on devices that do not read new content themselves. */
  buildBar(content: ReactNode, announcement?: string): void {
    this.bar ??= { content, announcement, dismiss: () => this.dismissBar() };
  }

  /** Shows the bar, or keeps it for another 3.5 seconds. */
  updateBar(): void {
    if (!this.bar) throw new Error('The top sheet has no content yet');
    topSheetStage.show(this.bar);
    clearTimeout(this.dismissTimer);
    this.dismissTimer = setTimeout(() => this.dismissBar(), shownFor);
  }

  dismissBar(): void {
    clearTimeout(this.dismissTimer);
    if (this.bar) topSheetStage.hide(this.bar);
  }
}
