import { chromium } from '@playwright/test';
import type { BrowserContextOptions, Page } from '@playwright/test';
import { demoCustomer } from '../local_backend/shop/seed/customers.ts';
import { serve } from '../local_backend/serve.ts';
import { buildWeb } from '../scripts/build_web.ts';
import { findChromium } from '../scripts/find_chromium.ts';

export interface Program {
  readonly name: string;
  readonly page: Page;
}

export const phone: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  isMobile: true,
};

interface Options {
  /** The program that the app is compared with. */
  control: string;
  /** Prepares the shops before the programs open. */
  shelf?: { wines: number };
  browserArgs?: readonly string[];
  context?: BrowserContextOptions;
  prepare?: (page: Page) => Promise<void>;
}

/** Opens the control and the app side by side, each with a shop of its own, and closes them afterwards. */
export async function withPrograms(
  { control, shelf, browserArgs = [], context, prepare }: Options,
  measure: (programs: Program[]) => Promise<void>,
): Promise<void> {
  const browser = await chromium.launch({
    executablePath: findChromium(),
    args: ['--disable-background-networking', ...browserArgs],
  });
  const servers = [];
  const programs: Program[] = [];
  for (const { name, port, entry } of [
    { name: 'control', port: 4191, entry: control },
    { name: 'app', port: 4192, entry: undefined },
  ]) {
    const origin = `http://localhost:${port}`;
    const outputDir = `dist/bench_${name}`;
    await buildWeb({ origin, outputDir, entry });
    servers.push(await serve({ port, webRoot: outputDir }));
    if (shelf) {
      await fetch(`${origin}/_control/shelf`, { method: 'POST', body: JSON.stringify(shelf) });
    }
    const page = await browser.newPage(context);
    await prepare?.(page);
    await page.goto(origin);
    if (!entry) await signIn(page);
    programs.push({ name, page });
  }
  await measure(programs);
  await browser.close();
  await Promise.all(servers.map((server) => server.close()));
}

async function signIn(page: Page): Promise<void> {
  await page.getByPlaceholder('Email').fill(demoCustomer.email);
  await page.getByPlaceholder('Password').fill(demoCustomer.password);
  await page.getByRole('button', { name: 'Log in', exact: true }).click();
  await page.getByRole('tab').first().waitFor();
}
