import type { AppBadge } from './app_badge';

interface AppBadgeFake extends AppBadge {
  count: number;
}

export const appBadge: AppBadgeFake = {
  count: 0,
  async clear() {
    appBadge.count = 0;
  },
};
