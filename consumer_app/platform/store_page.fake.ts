import type { StorePage } from './store_page';

interface StorePageFake extends StorePage {
  /** The iOS app ids that `open` was called with. */
  opened: string[];
  reset(): void;
}

export const storePage: StorePageFake = {
  opened: [],
  async open(iosId) {
    storePage.opened.push(iosId);
  },
  reset() {
    storePage.opened = [];
  },
};
