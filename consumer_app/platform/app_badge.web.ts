import type { AppBadge } from './app_badge';

export const appBadge: AppBadge = { async clear() {} };
