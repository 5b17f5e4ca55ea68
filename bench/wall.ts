import { chromium } from '@playwright/test';
import type { Page } from '@playwright/test';
import { serve } from '../local_backend/serve.ts';
import { buildWeb } from '../scripts/build_web.ts';
import { findChromium } from '../scripts/find_chromium.ts';
import { phone } from './programs.ts';
import { scrollOnce, watchWork } from './scrolling.ts';
import type { WatchedPage } from './scrolling.ts';
import { compare, lowerQuartile } from './timing.ts';

const posts = 500;
const rounds = 30;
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

  const work = { bare: [] as number[], wall: [] as number[] };
  let blankFrames = 0;
  for (let round = 0; round < rounds; round++) {
    work.bare.push((await scrollOnce(bare)).work);
    const scroll = await scrollOnce(wall);
    work.wall.push(scroll.work);
    blankFrames += scroll.blank;
  }
  await browser.close();
  await server.close();

  compare(
    `The work of a frame while ${posts} posts scroll, ${blankFrames} of them with a gap`,
    ['a bare list', lowerQuartile(work.bare)],
    ['the wall', lowerQuartile(work.wall)],
  );
}
