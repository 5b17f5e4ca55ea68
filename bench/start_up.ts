import { withPrograms } from './programs.ts';
import type { Program } from './programs.ts';
import { lowerQuartile } from './timing.ts';

/**
 * The limits for our app, as multiples of the minimal app in `control/`: the launch time, and the amount of JavaScript.
 * `npm test` checks only the JavaScript.
 */
export const limits = { time: 1.35, weight: 1.45 };

export interface Start {
  readonly milliseconds: number;
  /** The CPU time of the page's main thread, in milliseconds. Other programs hardly affect it. */
  readonly cpuMilliseconds: number;
  readonly kilobytes: number;
}

/**
 * True once the first promotion and the first wine have their pictures. If the home tab begins with something else,
 * change this function and `control/home.tsx`.
 */
function isFirstTabPainted(): boolean {
  // Count only pictures from the back end: others are placeholders.
  const pictures = [...document.images]
    .filter(({ src, complete, naturalWidth }) => {
      return complete && naturalWidth > 0 && /^blob:|\/content(\/assortment|-images)\//.test(src);
    })
    .map((picture) => picture.getBoundingClientRect())
    .filter(({ left, right }) => right > 0 && left < innerWidth);
  return (
    pictures.some(({ top }) => top < 200) &&
    pictures.some(({ top }) => top > 400 && top < 1.25 * innerHeight)
  );
}

/** Opens the app in a new browser tab without a cache, and waits until its home tab is painted. */
async function startOnce({ page: previous }: Program): Promise<Start> {
  const page = await previous.context().newPage();
  const session = await page.context().newCDPSession(page);
  await session.send('Network.setCacheDisabled', { cacheDisabled: true });
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  await page.goto(previous.url(), { waitUntil: 'commit' });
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
  return { ...start, cpuMilliseconds: seconds * 1000 };
}

/**
 * Launches the minimal app in `control/` and our app alternately. Returns the lower quartile of each value: other
 * programs can slow a launch down, but not speed it up.
 */
export const measureStarts = (rounds: number): Promise<Record<'control' | 'app', Start>> =>
  withPrograms({}, async (programs) => {
    for (const { page } of programs) {
      // Each browser tab has its own `sessionStorage`. Copy the first tab's session into the new ones.
      const stored = await page.evaluate(() => Object.fromEntries(Object.entries(sessionStorage)));
      const restore = (entries: object) => Object.assign(sessionStorage, entries);
      await page.context().addInitScript(restore, stored);
    }
    const starts = programs.map((): Start[] => []);
    for (let round = 0; round < rounds; round++) {
      for (const [index, program] of programs.entries()) {
        starts[index]!.push(await startOnce(program));
      }
    }
    const [control, app] = starts.map((all) => {
      const figure = (key: keyof Start) => lowerQuartile(all.map((start) => start[key]));
      return {
        milliseconds: figure('milliseconds'),
        cpuMilliseconds: figure('cpuMilliseconds'),
        kilobytes: figure('kilobytes'),
      };
    });
    return { control: control!, app: app! };
  });

export async function benchStartUp(): Promise<void> {
  const { control, app } = await measureStarts(15);
  console.log(
    `From opening the URL until the first tab is painted, app : control. Limits: ${limits.time} times the time ` +
      `and ${limits.weight} times the JavaScript`,
  );
  const row = (title: string, key: keyof Start) => {
    const figures = [app[key], control[key]].map((value) => value.toFixed(0).padStart(5));
    console.log(
      `  ${title} ${figures.join(' : ')}   ratio ${(app[key] / control[key]).toFixed(2)}`,
    );
  };
  row('milliseconds            ', 'milliseconds');
  row('of them CPU time        ', 'cpuMilliseconds');
  row('kilobytes of JavaScript ', 'kilobytes');
}
