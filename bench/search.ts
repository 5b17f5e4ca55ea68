import { chromium } from '@playwright/test';
import type { CDPSession, Page } from '@playwright/test';
import { serve } from '../local_backend/serve.ts';
import { buildWeb } from '../scripts/build_web.ts';
import { findChromium } from '../scripts/find_chromium.ts';
import { phone } from './programs.ts';
import { lowerQuartile } from './timing.ts';

const many = 3000;
const few = 10;
const rounds = 30;
const letters = 'garnacha de la tierra';
const framesToScroll = 40;
const pointsPerFrame = 120;

interface Program {
  readonly page: Page;
  readonly session: CDPSession;
}

/** How long the page's own thread has worked so far, in milliseconds, whatever else the machine does. */
async function workOf({ session }: Program): Promise<number> {
  const { metrics } = await session.send('Performance.getMetrics');
  return (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0) * 1000;
}

const painted = (page: Page) =>
  page.evaluate(() => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve))));

/** The work of a letter, until it is painted. */
async function typeOnce(program: Program): Promise<number> {
  const { page } = program;
  await page.bringToFront();
  await page.getByPlaceholder(/Search by/).fill('');
  await painted(page);
  const before = await workOf(program);
  for (const letter of letters) {
    await page.keyboard.press(letter === ' ' ? 'Space' : letter);
    await painted(page);
  }
  return ((await workOf(program)) - before) / letters.length;
}

/** The work of a frame while the list scrolls, and how many frames had a gap where a card should be. */
async function scrollOnce(program: Program): Promise<{ work: number; blank: number }> {
  await program.page.bringToFront();
  const before = await workOf(program);
  const blank = await program.page.evaluate(
    async ([frames, step]) => {
      const lists = [...document.querySelectorAll('div')].filter(
        (element) =>
          element.scrollHeight > 50 * innerHeight && element.clientHeight < 2 * innerHeight,
      );
      const list = lists.at(-1)!;
      const { left, width, top, height } = list.getBoundingClientRect();
      const isCardAt = (y: number) =>
        !!document.elementFromPoint(left + width / 4, y)?.closest('[role=button]');
      let blankFrames = 0;
      for (let frame = 0; frame < frames!; frame++) {
        list.scrollTop += step!;
        await new Promise(requestAnimationFrame);
        // Between two cards is less room than that.
        const isBlank = (share: number) => {
          const y = top + height * share;
          return !isCardAt(y) && !isCardAt(y + 30);
        };
        if ([0.25, 0.5, 0.9].some(isBlank)) blankFrames++;
      }
      return blankFrames;
    },
    [framesToScroll, pointsPerFrame],
  );
  return { work: ((await workOf(program)) - before) / framesToScroll, blank };
}

function compare(title: string, former: [string, number], latter: [string, number]): void {
  console.log(title);
  for (const [name, work] of [former, latter]) {
    console.log(`  ${name.padEnd(16)} ${work.toFixed(2)} ms`);
  }
  console.log(`  ratio            ${(latter[1] / former[1]).toFixed(2)}`);
}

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
  const open = async (query: string): Promise<Program> => {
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
    const session = await page.context().newCDPSession(page);
    await session.send('Performance.enable', { timeDomain: 'threadTicks' });
    return { page, session };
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
    typing.short.push(await typeOnce(short));
    typing.long.push(await typeOnce(long));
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
