import type { CDPSession, Page } from '@playwright/test';

const pointsPerFrame = 120;

export interface WatchedPage {
  readonly page: Page;
  readonly session: CDPSession;
}

export async function watchCpuTime(page: Page): Promise<WatchedPage> {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  return { page, session };
}

/**
 * Returns the CPU time that the page's main thread has used since `watchCpuTime` was called, in milliseconds. Other
 * programs hardly affect it.
 */
async function cpuTimeOf({ session }: WatchedPage): Promise<number> {
  const { metrics } = await session.send('Performance.getMetrics');
  return (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN) * 1000;
}

const waitForPaint = (page: Page) =>
  page.evaluate(() => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve))));

/**
 * Types `letters` into the field with this placeholder. Returns the average CPU time for typing one letter and painting
 * the result.
 */
export async function typeLetters(
  program: WatchedPage,
  hint: string | RegExp,
  letters: string,
): Promise<number> {
  const { page } = program;
  await page.bringToFront();
  await page.getByPlaceholder(hint).fill('');
  await waitForPaint(page);
  const before = await cpuTimeOf(program);
  for (const letter of letters) {
    await page.keyboard.press(letter === ' ' ? 'Space' : letter);
    await waitForPaint(page);
  }
  return ((await cpuTimeOf(program)) - before) / letters.length;
}

/**
 * Scrolls a list. Returns the average CPU time and duration (`time`) of a frame. `blankFrames` counts the frames in
 * which a row was missing.
 */
export async function scrollOnce(
  program: WatchedPage,
  framesToScroll = 40,
): Promise<{ cpuTime: number; time: number; blankFrames: number }> {
  await program.page.bringToFront();
  const before = await cpuTimeOf(program);
  const { blankFrames, time } = await program.page.evaluate(
    async ([frames, step]) => {
      const lists = [...document.querySelectorAll('div')].filter(
        (element) =>
          element.scrollHeight > 15 * innerHeight && element.clientHeight < 2 * innerHeight,
      );
      const list = lists.at(-1)!;
      const { left, width, top, height } = list.getBoundingClientRect();
      // True if the element is a row of the list, or a button in a row. Don't look for the card inside the row: at a
      // gap in the card, the row would seem to be missing.
      const isRow = (element: Element) =>
        element.role === 'button' || getComputedStyle(element).position === 'absolute';
      const isCardAt = (y: number) => {
        let element = document.elementFromPoint(left + width / 4, y);
        while (element && element !== list && !isRow(element)) element = element.parentElement;
        return element !== null && element !== list;
      };
      let blankFrames = 0;
      const start = performance.now();
      for (let frame = 0; frame < frames!; frame++) {
        list.scrollTop += step!;
        await new Promise(requestAnimationFrame);
        // True if no row is visible at this share of the list's height. Checks two points, as one of them can be in the
        // gap between two rows.
        const isBlank = (share: number) => {
          const y = top + height * share;
          return !isCardAt(y) && !isCardAt(y + 30);
        };
        if ([0.25, 0.5, 0.9].some(isBlank)) blankFrames++;
      }
      return { blankFrames, time: (performance.now() - start) / frames! };
    },
    [framesToScroll, pointsPerFrame],
  );
  return { cpuTime: ((await cpuTimeOf(program)) - before) / framesToScroll, time, blankFrames };
}
