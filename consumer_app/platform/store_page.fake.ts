import type { StoreIds, StorePage } from './store_page';

interface StorePageFake extends StorePage {
  opened: StoreIds[];
  reset(): void;
}

export const storePage: StorePageFake = {
  opened: [],
  async open(ids) {
    storePage.opened.push(ids);
  },
  reset() {
    storePage.opened = [];
  },
};
