import { chromium } from '@playwright/test';
import type { Page } from '@playwright/test';
import { serve } from '../local_backend/serve.ts';
import { buildWeb } from '../scripts/build_web.ts';
import { findChromium } from '../scripts/find_chromium.ts';
import { compareScrolling } from './long_list.ts';
import { phone } from './programs.ts';
import { watchWork } from './scrolling.ts';
import type { WatchedPage } from './scrolling.ts';

const posts = 500;
const port = 4194;

/** As a customer who scrolls to the last post, and then back to the first. */
async function loadAll(page: Page): Promise<void> {
  await page.evaluate(async (last) => {
    const list = [...document.querySelectorAll('div')].findLast(
      (element) => element.scrollHeight > 2 * innerHeight && element.clientHeight < 2 * innerHeight,
    )!;
    while (!document.body.textContent.includes(last)) {
      list.scrollTop = list.scrollHeight;
      await new Promise((resolve) => setTimeout(resolve, 100));
    }
    list.scrollTop = 0;
  }, `${posts}. `);
  await page.waitForTimeout(1_000);
}

/** Compares the customer's wall with a bare list of the same cards. */
export async function benchWall(): Promise<void> {
  const origin = `http://localhost:${port}`;
  const outputDir = 'dist/bench_wall';
  await buildWeb({ origin, outputDir, entry: 'bench/control/wall.tsx' });
  const server = await serve({ port, webRoot: outputDir });
  await fetch(`${origin}/_control/wall`, { method: 'POST', body: JSON.stringify({ posts }) });
  const browser = await chromium.launch({
    executablePath: findChromium(),
    args: ['--disable-background-networking'],
  });
  const open = async (query: string): Promise<WatchedPage> => {
    const page = await (await browser.newContext(phone)).newPage();
    await page.goto(`${origin}/${query}`);
    await page.getByText(/^1\. /).waitFor();
    await loadAll(page);
    return watchWork(page);
  };
  const bare = await open('?bare');
  const wall = await open('');

  await compareScrolling(`${posts} posts`, bare, ['the wall', wall]);
  await browser.close();
  await server.close();
}
