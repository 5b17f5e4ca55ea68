import { useCallback, useSyncExternalStore } from 'react';
import { Animated } from 'react-native';

/** Lets other views scroll a shelf, or follow its position. A shelf is a row of pages that scrolls sideways. */
export class ShelfController {
  /** The scroll position, counted in pages. While the shelf is moving, this is a fraction. */
  readonly page: Animated.Value;
  currentPage: number;
  private scrollTo: ((page: number) => void) | undefined;

  constructor(initialPage = 0) {
    this.currentPage = initialPage;
    this.page = new Animated.Value(initialPage);
  }

  /**
   * Called by the shelf when it is mounted. `scrollTo` scrolls the shelf. Returns a function that detaches the shelf.
   */
  attach(scrollTo: (page: number) => void): () => void {
    this.scrollTo = scrollTo;
    return () => {
      if (this.scrollTo === scrollTo) this.scrollTo = undefined;
    };
  }

  /** Called by the shelf whenever it scrolls. */
  report(page: number): void {
    this.currentPage = page;
    this.page.setValue(page);
  }

  animateToPage(page: number): void {
    this.scrollTo?.(page);
  }
}

/**
 * Calls `read` with the scroll position, and returns its result. Renders the view again only when that result changes.
 */
export function usePageSelector<T extends number | boolean>(
  controller: ShelfController,
  read: (page: number) => T,
): T {
  const subscribe = useCallback(
    (onChange: () => void) => {
      const id = controller.page.addListener(onChange);
      return () => controller.page.removeListener(id);
    },
    [controller],
  );
  const readPage = () => read(controller.currentPage);
  return useSyncExternalStore(subscribe, readPage, readPage);
}

/** The next page only counts as visible if more than this share of it is. A shelf can stop slightly past a page. */
const tolerance = 0.02;

/**
 * Returns the index of the visible page, or of the middle one if there are several. Between two pages, returns the
 * nearer one, or always the second one if `rounding` is `up`.
 */
export function useCurrentPage(
  controller: ShelfController,
  count: number,
  rounding: 'nearest' | 'up' = 'nearest',
): number {
  return usePageSelector(controller, (page) => {
    const index = rounding === 'up' ? Math.ceil(page - tolerance) : Math.round(page);
    return Math.max(0, Math.min(index, count - 1));
  });
}
