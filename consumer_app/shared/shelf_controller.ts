import { useCallback, useSyncExternalStore } from 'react';
import { Animated } from 'react-native';

/** Which page of a row is in front: for the row itself, and for what moves it or moves along with it. */
export class ShelfController {
  /** Between two pages it is a fraction. */
  readonly page: Animated.Value;
  currentPage: number;
  private scrollTo: ((page: number) => void) | undefined;

  constructor(initialPage = 0) {
    this.currentPage = initialPage;
    this.page = new Animated.Value(initialPage);
  }

  /** The row says how it can be moved. */
  attach(scrollTo: (page: number) => void): () => void {
    this.scrollTo = scrollTo;
    return () => {
      if (this.scrollTo === scrollTo) this.scrollTo = undefined;
    };
  }

  /** The row tells where it is. */
  report(page: number): void {
    this.currentPage = page;
    this.page.setValue(page);
  }

  animateToPage(page: number): void {
    this.scrollTo?.(page);
  }
}

/** Renders again only when what is read from the page changes. */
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

/** A row rests a few hundredths off its page. */
const noise = 0.02;

/** The page in front. `up` counts the next one as soon as it begins to move in. */
export function useCurrentPage(
  controller: ShelfController,
  count: number,
  rounding: 'nearest' | 'up' = 'nearest',
): number {
  return usePageSelector(controller, (page) => {
    const whole = rounding === 'up' ? Math.ceil(page - noise) : Math.round(page);
    return Math.max(0, Math.min(whole, count - 1));
  });
}
