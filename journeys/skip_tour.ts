import type { BrowserContext } from '@playwright/test';

/** Skips the tour of the app, as if the customer had already closed it. */
export const skipTour = (context: BrowserContext): Promise<unknown> =>
  context.addInitScript(() => localStorage.setItem('showOnboarding', 'false'));
