import type { BrowserContext } from '@playwright/test';

/** Skips the tour of the app, as if the customer had already closed it. */
export const passTour = (context: BrowserContext): Promise<unknown> =>
  context.addInitScript(() => localStorage.setItem('showOnboarding', 'false'));
