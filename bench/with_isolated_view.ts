import { chromium } from '@playwright/test';
import type { Page } from '@playwright/test';
import { serve } from '../local_backend/serve.ts';
import { buildWeb } from '../scripts/build_web.ts';
import { findChromium } from '../scripts/find_chromium.ts';
import { phone } from './programs.ts';
import { watchCpuTime } from './scrolling.ts';
import type { WatchedPage } from './scrolling.ts';

const port = 4193;

interface IsolatedView {
  /** The view to measure. `bench/control/<name>.tsx` opens it without the rest of the app. */
  readonly name: 'contacts' | 'results' | 'wall';
  /** A command of the local back end (`_control/…`) that adds the data for this view. */
  readonly prepare?: { readonly command: string; readonly data: object };
}

/** Opens the view with a query in the URL, and waits for `isReady`. */
type Open = (query: string, isReady: (page: Page) => Promise<void>) => Promise<WatchedPage>;

/**
 * Builds one view without the rest of the app, and serves it with a local back end. Ends the browser and the server
 * after `measure`.
 */
export async function withIsolatedView(
  { name, prepare }: IsolatedView,
  measure: (open: Open) => Promise<void>,
): Promise<void> {
  const origin = `http://localhost:${port}`;
  const outputDir = `dist/bench_${name}`;
  await buildWeb({ origin, outputDir, entry: `bench/control/${name}.tsx` });
  const server = await serve({ port, webRoot: outputDir });
  const browser = await chromium.launch({
    executablePath: findChromium(),
    args: ['--disable-background-networking'],
  });
  try {
    if (prepare) {
      const body = JSON.stringify(prepare.data);
      await fetch(`${origin}/_control/${prepare.command}`, { method: 'POST', body });
    }
    await measure(async (query, isReady) => {
      const page = await (await browser.newContext(phone)).newPage();
      await page.goto(`${origin}/?${query}`);
      await isReady(page);
      return watchCpuTime(page);
    });
  } finally {
    await browser.close();
    await server.close();
  }
}
