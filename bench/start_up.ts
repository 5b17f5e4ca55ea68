import type { Page } from '@playwright/test';
import { withPrograms } from './programs.ts';
import { median } from './timing.ts';

const rounds = 15;

interface Start {
  readonly milliseconds: number;
  readonly kilobytes: number;
}

/** Opens the address anew, without a cache, and waits until all five tabs can be used. */
async function startOnce(page: Page): Promise<Start> {
  await page.reload({ waitUntil: 'commit' });
  await page.waitForFunction(() => document.querySelectorAll('[role=tab]').length === 5);
  return page.evaluate(() => {
    const scripts = performance
      .getEntriesByType('resource')
      .filter(({ name }) => name.endsWith('.js')) as PerformanceResourceTiming[];
    const bytes = scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
    return { milliseconds: performance.now(), kilobytes: bytes / 1024 };
  });
}

async function switchCacheOff(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Network.setCacheDisabled', { cacheDisabled: true });
}

/** Compares the app's start with that of five empty tabs, in turns. */
export async function benchStartUp(): Promise<void> {
  const options = { control: 'bench/control/main.tsx', prepare: switchCacheOff };
  await withPrograms(options, async (programs) => {
    const runs = programs.map((program) => ({ ...program, starts: [] as Start[] }));
    for (let round = 0; round < rounds; round++) {
      for (const { page, starts } of runs) starts.push(await startOnce(page));
    }

    console.log('From opening the address to five usable tabs, with a stored session');
    const [control, app] = runs.map(({ name, starts }) => {
      const milliseconds = median(starts.map((start) => start.milliseconds));
      const kilobytes = median(starts.map((start) => start.kilobytes));
      console.log(`  ${name.padEnd(8)} ${milliseconds.toFixed(0)} ms, ${kilobytes.toFixed(0)} KB`);
      return { milliseconds, kilobytes };
    });
    const ratio = (key: keyof Start) => (app![key] / control![key]).toFixed(2);
    console.log(`  ratio    ${ratio('milliseconds')} in time, ${ratio('kilobytes')} in JavaScript`);
  });
}
