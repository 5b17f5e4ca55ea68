import { chromium } from '@playwright/test';
import { serve } from '../local_backend/serve.ts';
import { buildWeb } from '../scripts/build_web.ts';
import { findChromium } from '../scripts/find_chromium.ts';
import { compareScrolling, compareTyping } from './long_list.ts';
import { phone } from './programs.ts';
import { watchWork } from './scrolling.ts';
import type { WatchedPage } from './scrolling.ts';

const many = 3000;
const few = 10;
const letters = 'garnacha de la tierra';

/** Typing above thousands of results, and scrolling through them. */
export async function benchSearch(): Promise<void> {
  const origin = 'http://localhost:4193';
  const outputDir = 'dist/bench_search';
  await buildWeb({ origin, outputDir, entry: 'bench/control/results.tsx' });
  const server = await serve({ port: 4193, webRoot: outputDir });
  await fetch(`${origin}/_control/shelf`, { method: 'POST', body: `{"wines":${many}}` });
  const browser = await chromium.launch({
    executablePath: findChromium(),
    args: ['--disable-background-networking'],
  });
  const open = async (query: string): Promise<WatchedPage> => {
    const page = await (await browser.newContext(phone)).newPage();
    // The customer never pauses, or the results would give way to suggestions.
    await page.addInitScript(() => {
      const { setTimeout } = globalThis;
      Object.assign(globalThis, {
        setTimeout: (task: () => void, time?: number) =>
          setTimeout(task, time === 500 ? 1e9 : time),
      });
    });
    await page.goto(`${origin}/?${query}`);
    await page.getByRole('button', { name: /£/ }).first().waitFor();
    return watchWork(page);
  };
  const [short, long, bare] = await Promise.all([
    open(`results=${few}`),
    open(`results=${many}`),
    open(`results=${many}&bare`),
  ]);

  await compareTyping(
    'The work of a letter typed above results',
    { hint: /Search by/, letters },
    [`${few} results`, short],
    [`${many} results`, long],
  );
  await compareScrolling(`${many} results`, bare, ['the results', long]);
  await browser.close();
  await server.close();
}
