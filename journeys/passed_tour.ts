import type { BrowserContext } from '@playwright/test';

/** Journeys and benches start behind the tour, as on a device whose customer has closed it. */
export const passTour = (context: BrowserContext): Promise<unknown> =>
  context.addInitScript(() => localStorage.setItem('showOnboarding', 'false'));
