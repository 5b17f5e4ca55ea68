import { test as base, expect } from '@playwright/test';
import type { Locator, Page } from '@playwright/test';
import { demoCustomer } from '../local_backend/shop/seed/customers.ts';
import { serve } from '../local_backend/serve.ts';
import type { ScanName } from '../local_backend/shop/scans.ts';
import type { DealName } from '../local_backend/shop/seed/deals.ts';
import { skipTour } from './skip_tour.ts';
import { appOrigin, webRoot } from './web_build.ts';

interface Fault {
  method: string;
  path: string;
  times?: number;
  fault: 'slow' | 'late' | 'status' | 'code' | 'drop' | 'lost' | 'lostSilently' | 'text';
  value?: number | string;
  message?: string;
}

/** Controls the local back end, for example to make its next response fail. */
export class Shop {
  private readonly origin: string;

  constructor(port: number) {
    this.origin = `http://127.0.0.1:${port}`;
  }

  fault(rule: Fault): Promise<void> {
    return this.control('fault', rule);
  }

  reset(): Promise<void> {
    return this.control('reset');
  }

  expireSessions(): Promise<void> {
    return this.control('expire');
  }

  /** Replaces the content of a customer's basket. `items` contains quantities by `urlString`. */
  fillBasket(items: Record<string, number>, { email } = demoCustomer): Promise<void> {
    return this.control('basket', { items, emailAddress: email });
  }

  /** Sets which wines all further label scans find. */
  chooseScan(finds: ScanName): Promise<void> {
    return this.control('scan', { finds });
  }

  /** Sets the group deal that the home tab shows. */
  chooseDeal(latest: DealName | 'none'): Promise<void> {
    return this.control('deal', { latest });
  }

  /**
   * Returns how often the back end has received a request with this method and path. Counts failed attempts, too, and
   * requests that the browser has resent.
   */
  async countCalls(method: string, path: string): Promise<number> {
    const calls = await (await fetch(`${this.origin}/_control/calls`)).json();
    return calls.filter((call: Fault) => call.method === method && call.path === path).length;
  }

  private async control(name: string, body: object = {}): Promise<void> {
    const response = await fetch(`${this.origin}/_control/${name}`, {
      method: 'POST',
      body: JSON.stringify(body),
    });
    if (!response.ok) throw new Error(`The back end refused ${name}: ${await response.text()}`);
  }
}

export async function signIn(page: Page, customer = demoCustomer): Promise<void> {
  await page.getByPlaceholder('Email').fill(customer.email);
  await page.getByPlaceholder('Password').fill(customer.password);
  await page.getByRole('button', { name: 'Log in', exact: true }).click();
}

/** Swipes through the offers on the home tab to the one whose button has this name, and returns the button. */
export async function findOffer(page: Page, name: string): Promise<Locator> {
  const offers = page.getByRole('group', { name: 'Offers', exact: true });
  const offer = offers.getByRole('button', { name, exact: true });
  const row = offers.locator('> div').first();
  await expect(async () => {
    if (!(await offer.isVisible()))
      await row.evaluate((view) => view.scrollBy(view.clientWidth, 0));
    await expect(offer).toBeVisible({ timeout: 500 });
  }).toPass({ timeout: 20_000 });
  return offer;
}

/**
 * Opens a tab on the customer's profile. The button that opens the profile is labelled with the customer's `firstName`.
 */
export async function openProfile(
  page: Page,
  firstName: string,
  tab: 'Community' | 'My wines' | 'Subscriptions',
): Promise<void> {
  await page.getByRole('tab', { name: firstName }).click();
  await page.getByRole('tab', { name: tab }).click();
}

export const openSubscriptions = (page: Page, firstName: string): Promise<void> =>
  openProfile(page, firstName, 'Subscriptions');

/** Taps "Back" after half a second. Sooner, the app could ignore the tap as the second of a double tap. */
export async function goBack(page: Page): Promise<void> {
  await page.waitForTimeout(500);
  await page.getByRole('button', { name: 'Back', exact: true }).click();
}

export async function openSettings(page: Page, firstName: string): Promise<void> {
  await page.getByRole('tab', { name: firstName }).click();
  await page.getByRole('button', { name: 'Account settings' }).click();
}

export async function logOut(page: Page, firstName: string): Promise<void> {
  await openSettings(page, firstName);
  await page.getByRole('button', { name: 'Log out' }).click();
}

/**
 * Gives each test worker its own back end, so that simulated faults don't affect other workers. The app always calls
 * `appOrigin`, which the browser maps to the worker's back end.
 */
export const test = base.extend<
  { shop: Shop; hasSeenTour: boolean },
  { backEnd: { port: number } }
>({
  backEnd: [
    async ({}, provide) => {
      const server = await serve({ port: 0, webRoot });
      await provide(server);
      await server.close();
    },
    { scope: 'worker' },
  ],
  launchOptions: [
    async ({ backEnd, launchOptions }, provide) => {
      const host = new URL(appOrigin).hostname;
      const rule = `--host-resolver-rules=MAP ${host} 127.0.0.1:${backEnd.port}`;
      await provide({ ...launchOptions, args: [...(launchOptions.args ?? []), rule] });
    },
    { scope: 'worker' },
  ],
  shop: [
    async ({ backEnd }, provide) => {
      const shop = new Shop(backEnd.port);
      await shop.reset();
      await provide(shop);
    },
    { auto: true },
  ],
  hasSeenTour: [true, { option: true }],
  page: async ({ context, hasSeenTour, page }, provide) => {
    if (hasSeenTour) await skipTour(context);
    await page.goto(appOrigin);
    await provide(page);
  },
});

export { demoCustomer, expect };
