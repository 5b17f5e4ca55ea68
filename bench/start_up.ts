import { withPrograms } from './programs.ts';
import type { Program } from './programs.ts';
import { median } from './timing.ts';

/** How much more than its control the app may take, in time and in JavaScript. */
export const limit = 1.5;

export interface Start {
  readonly milliseconds: number;
  /** How long the page's own thread was busy, which other work on the machine hardly changes. */
  readonly busy: number;
  readonly kilobytes: number;
}

/**
 * What customers see first is there once links fill the screen and each of them has its picture. When the
 * first tab shows something else, this and `control/home.tsx` follow it.
 */
function isFirstTabPainted(): boolean {
  const links = [...document.querySelectorAll('[role=link]')].filter((link) => {
    const { top, bottom } = link.getBoundingClientRect();
    return bottom > 0 && top < innerHeight;
  });
  const hasPicture = (link: Element) =>
    [...link.querySelectorAll('img')].some((image) => image.complete && image.naturalWidth > 0);
  return links.length >= 5 && links.every(hasPicture);
}

/** Opens the app anew, in a tab without a cache, and waits for what it shows first. */
async function startOnce({ page: former }: Program): Promise<Start> {
  const page = await former.context().newPage();
  const session = await page.context().newCDPSession(page);
  await session.send('Network.setCacheDisabled', { cacheDisabled: true });
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  await page.goto(former.url(), { waitUntil: 'commit' });
  await page.waitForFunction(isFirstTabPainted);
  const { metrics } = await session.send('Performance.getMetrics');
  const seconds = metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN;
  const start = await page.evaluate(() => {
    const scripts = performance
      .getEntriesByType('resource')
      .filter(({ name }) => name.endsWith('.js')) as PerformanceResourceTiming[];
    const bytes = scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
    return { milliseconds: performance.now(), kilobytes: bytes / 1024 };
  });
  await page.close();
  return { ...start, busy: seconds * 1000 };
}

/** The medians of several starts with a stored session, of the control and the app in turns. */
export const measureStarts = (rounds: number): Promise<Record<'control' | 'app', Start>> =>
  withPrograms({}, async (programs) => {
    const runs = programs.map((program) => ({ program, starts: [] as Start[] }));
    for (const { page } of programs) {
      // Each tab has a session of its own: the new ones find there what the first one has stored.
      const stored = await page.evaluate(() => Object.fromEntries(Object.entries(sessionStorage)));
      await page
        .context()
        .addInitScript((entries) => Object.assign(sessionStorage, entries), stored);
    }
    for (let round = 0; round < rounds; round++) {
      for (const { program, starts } of runs) starts.push(await startOnce(program));
    }
    for (const r of runs)
      console.log(
        r.program.name,
        r.starts.map((s) => `${s.milliseconds.toFixed(0)}/${s.busy.toFixed(0)}`).join(' '),
      );
    const middle = (starts: Start[], key: keyof Start) => median(starts.map((start) => start[key]));
    const [control, app] = runs.map(({ starts }) => ({
      milliseconds: middle(starts, 'milliseconds'),
      busy: middle(starts, 'busy'),
      kilobytes: middle(starts, 'kilobytes'),
    }));
    return { control: control!, app: app! };
  });

export async function benchStartUp(): Promise<void> {
  const { control, app } = await measureStarts(15);
  const row = (name: string, { milliseconds, busy, kilobytes }: Start, digits = 0) => {
    const [time, work, weight] = [milliseconds, busy, kilobytes].map((value) =>
      value.toFixed(digits).padStart(10),
    );
    console.log(`  ${name.padEnd(8)}${time}${work}${weight}`);
  };
  console.log('From opening the address to the painted first tab, with a stored session');
  console.log(`  ${' '.repeat(8)}   ms, all   ms, busy        KB`);
  row('control', control);
  row('app', app);
  const ratio = (key: keyof Start) => app[key] / control[key];
  const ratios = {
    milliseconds: ratio('milliseconds'),
    busy: ratio('busy'),
    kilobytes: ratio('kilobytes'),
  };
  row('ratio', ratios, 2);
}
