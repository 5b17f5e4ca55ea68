import { chromium } from '@playwright/test';
import { serve } from '../local_backend/serve.ts';
import { buildWeb } from '../scripts/build_web.ts';
import { findChromium } from '../scripts/find_chromium.ts';
import { phone } from './programs.ts';
import { scrollOnce, typeLetters, watchWork } from './scrolling.ts';
import type { WatchedPage } from './scrolling.ts';
import { compare, lowerQuartile } from './timing.ts';

const many = 3000;
const few = 10;
const rounds = 30;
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

  const typing = { short: [] as number[], long: [] as number[] };
  const scrolling = { long: [] as number[], bare: [] as number[] };
  let blankFrames = 0;
  for (let round = 0; round < rounds; round++) {
    typing.short.push(await typeLetters(short, /Search by/, letters));
    typing.long.push(await typeLetters(long, /Search by/, letters));
  }
  for (let round = 0; round < rounds; round++) {
    scrolling.bare.push((await scrollOnce(bare)).work);
    const { blank, work } = await scrollOnce(long);
    scrolling.long.push(work);
    blankFrames += blank;
  }
  await browser.close();
  await server.close();

  compare(
    'The work of a letter typed above results',
    [`${few} results`, lowerQuartile(typing.short)],
    [`${many} results`, lowerQuartile(typing.long)],
  );
  compare(
    `The work of a frame while ${many} results scroll, ${blankFrames} of them with a gap`,
    ['a bare list', lowerQuartile(scrolling.bare)],
    ['the results', lowerQuartile(scrolling.long)],
  );
}
