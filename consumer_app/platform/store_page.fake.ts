import type { StorePage } from './store_page';

interface StorePageFake extends StorePage {
  /** The iOS ids it was opened with. */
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
