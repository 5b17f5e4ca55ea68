import type { ReactNode } from 'react';

/**
 * The position of a page in its sheet: covered by a later page, in front, or outside the sheet. A page is outside
 * before it moves in, and after it has moved out.
 */
export enum PagePosition {
  covered = -1,
  front = 0,
  gone = 1,
}

export interface SwitcherPage {
  readonly key: number;
  readonly view: ReactNode;
}

interface PlacedPage {
  readonly page: SwitcherPage;
  readonly place: PagePosition;
  readonly canPop: boolean;
  readonly isLeaving: boolean;
}

/** The stack of pages inside a sheet, including those that are still moving out. */
export class SwitcherPages {
  private constructor(
    readonly stack: readonly SwitcherPage[],
    readonly leaving: readonly (SwitcherPage & { readonly place: PagePosition })[],
    private readonly lastKey: number,
  ) {}

  static startingWith(view: ReactNode): SwitcherPages {
    return new SwitcherPages([{ key: 1, view }], [], 1);
  }

  get canPop(): boolean {
    return this.stack.length > 1;
  }

  push(view: ReactNode): SwitcherPages {
    const key = this.lastKey + 1;
    return new SwitcherPages([...this.stack, { key, view }], this.leaving, key);
  }

  /**
   * Adds a page on top, and removes the one at the bottom of the stack. If there is only one page, the new page
   * replaces it.
   */
  pushReplacement(view: ReactNode): SwitcherPages {
    const { stack, leaving, lastKey } = this.push(view);
    const replaced = { ...stack[0]!, place: PagePosition.covered };
    return new SwitcherPages(stack.slice(1), [...leaving, replaced], lastKey);
  }

  pop(): SwitcherPages {
    const top = this.stack.at(-1);
    if (!top || !this.canPop) return this;
    const popped = { ...top, place: PagePosition.gone };
    return new SwitcherPages(this.stack.slice(0, -1), [...this.leaving, popped], this.lastKey);
  }

  /** Stops rendering a removed page. Call it when the page has moved out of the sheet. */
  forget(key: number): SwitcherPages {
    const leaving = this.leaving.filter((page) => page.key !== key);
    if (leaving.length === this.leaving.length) return this;
    return new SwitcherPages(this.stack, leaving, this.lastKey);
  }

  /** Returns all pages to render, in the order in which they were added, so that React never moves a mounted page. */
  placed(): PlacedPage[] {
    const top = this.stack.length - 1;
    const standing = this.stack.map((page, index) => ({
      page,
      place: index === top ? PagePosition.front : PagePosition.covered,
      canPop: index > 0,
      isLeaving: false,
    }));
    const leaving = this.leaving.map((page) => ({
      page,
      place: page.place,
      canPop: page.place === PagePosition.gone,
      isLeaving: true,
    }));
    return [...standing, ...leaving].sort((one, other) => one.page.key - other.page.key);
  }
}
