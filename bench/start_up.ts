import { chromium } from '@playwright/test';
import type { Page } from '@playwright/test';
import { demoCustomer } from '../local_backend/seed/customers.ts';
import { serve } from '../local_backend/serve.ts';
import { buildWeb } from '../scripts/build_web.ts';
import { findChromium } from '../scripts/find_chromium.ts';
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

async function signIn(page: Page): Promise<void> {
  await page.getByPlaceholder('Email').fill(demoCustomer.email);
  await page.getByPlaceholder('Password').fill(demoCustomer.password);
  await page.getByRole('button', { name: 'Log in', exact: true }).click();
  await page.getByRole('tab').first().waitFor();
}

/** Compares the app's start with that of five empty tabs, in turns. */
export async function benchStartUp(): Promise<void> {
  const programs = [
    { name: 'control', port: 4191, entry: 'bench/control/main.tsx' },
    { name: 'app', port: 4192, entry: undefined },
  ];
  const browser = await chromium.launch({
    executablePath: findChromium(),
    args: ['--disable-background-networking'],
  });
  const runs = [];
  for (const { name, port, entry } of programs) {
    const outputDir = `dist/bench_${name}`;
    await buildWeb({ origin: `http://localhost:${port}`, outputDir, entry });
    const server = await serve({ port, webRoot: outputDir });
    const page = await browser.newPage();
    const session = await page.context().newCDPSession(page);
    await session.send('Network.setCacheDisabled', { cacheDisabled: true });
    await page.goto(`http://localhost:${port}`);
    if (!entry) await signIn(page);
    runs.push({ name, page, server, starts: [] as Start[] });
  }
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

  await browser.close();
  await Promise.all(runs.map(({ server }) => server.close()));
}
