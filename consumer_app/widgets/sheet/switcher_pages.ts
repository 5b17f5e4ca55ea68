import type { ReactNode } from 'react';

/**
 * The position of a page in its sheet: covered by a later page, on top, or outside the sheet. A page is outside
 * before it moves in, and after it has moved out.
 */
export enum PagePosition {
  covered = -1,
  top = 0,
  outside = 1,
}

export interface SwitcherPage {
  readonly key: number;
  readonly view: ReactNode;
}

interface RenderedPage {
  readonly page: SwitcherPage;
  readonly position: PagePosition;
  readonly canPop: boolean;
  readonly isLeaving: boolean;
}

/** The stack of pages inside a sheet, including those that are still moving out. */
export class SwitcherPages {
  private constructor(
    readonly stack: readonly SwitcherPage[],
    readonly leaving: readonly (SwitcherPage & { readonly position: PagePosition })[],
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

  /** Adds a page on top, and removes the lowest page of the stack. The pages between them stay. */
  pushReplacement(view: ReactNode): SwitcherPages {
    const { stack, leaving, lastKey } = this.push(view);
    const replaced = { ...stack[0]!, position: PagePosition.covered };
    return new SwitcherPages(stack.slice(1), [...leaving, replaced], lastKey);
  }

  pop(): SwitcherPages {
    const top = this.stack.at(-1);
    if (!top || !this.canPop) return this;
    const popped = { ...top, position: PagePosition.outside };
    return new SwitcherPages(this.stack.slice(0, -1), [...this.leaving, popped], this.lastKey);
  }

  /** Stops rendering the page if it was removed from the sheet. Call this after each transition. */
  unmountIfRemoved(key: number): SwitcherPages {
    const leaving = this.leaving.filter((page) => page.key !== key);
    if (leaving.length === this.leaving.length) return this;
    return new SwitcherPages(this.stack, leaving, this.lastKey);
  }

  /** Returns all pages to render, in the order in which they were added, so that React never moves a mounted page. */
  renderedPages(): RenderedPage[] {
    const top = this.stack.length - 1;
    const stacked = this.stack.map((page, index) => ({
      page,
      position: index === top ? PagePosition.top : PagePosition.covered,
      canPop: index > 0,
      isLeaving: false,
    }));
    const leaving = this.leaving.map((page) => ({
      page,
      position: page.position,
      canPop: page.position === PagePosition.outside,
      isLeaving: true,
    }));
    return [...stacked, ...leaving].sort((one, other) => one.page.key - other.page.key);
  }
}
