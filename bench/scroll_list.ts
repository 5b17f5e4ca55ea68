import type { Page } from '@playwright/test';
import { withPrograms } from './programs.ts';

const wines = 1000;
const rounds = 3;
const pointsPerFrame = 120;

interface Scroll {
  readonly frameTimes: number[];
  readonly blankFrames: number;
}

/** Scrolls to the last wine, by the same distance in each frame. */
const scrollOnce = (page: Page): Promise<Scroll> =>
  page.evaluate(async (step) => {
    let list = document.querySelector('[role=link]')?.parentElement;
    while (list && !/auto|scroll/.test(getComputedStyle(list).overflowY)) list = list.parentElement;
    if (!list) throw new Error('There is no list');
    const { left, width, top, height } = list.getBoundingClientRect();
    const isBlankAt = (share: number) =>
      !document.elementFromPoint(left + width / 2, top + height * share)?.closest('[role=link]');
    const nextFrame = () => new Promise<number>(requestAnimationFrame);

    list.scrollTop = height;
    for (let wait = 0; wait < 30; wait++) await nextFrame();
    const frameTimes: number[] = [];
    let blankFrames = 0;
    let former = await nextFrame();
    while (list.scrollTop + 2 * height < list.scrollHeight) {
      list.scrollTop += step;
      const now = await nextFrame();
      frameTimes.push(now - former);
      former = now;
      if ([0.05, 0.35, 0.65, 0.95].some(isBlankAt)) blankFrames++;
    }
    return { frameTimes, blankFrames };
  }, pointsPerFrame);

/** Compares a fast scroll through a long list with a bare list of the same rows, in turns. */
export async function benchScrollList(): Promise<void> {
  await withPrograms({ shelf: { wines } }, async (programs) => {
    for (const { page } of programs) await page.getByRole('link').first().waitFor();
    const scrolls = new Map(programs.map(({ name }) => [name, [] as Scroll[]]));
    for (let round = 0; round < rounds; round++) {
      for (const { name, page } of programs) scrolls.get(name)?.push(await scrollOnce(page));
    }

    console.log(`Scrolling through ${wines} wines, ${pointsPerFrame * 60} points a second`);
    const [control = NaN, app = NaN] = [...scrolls].map(([name, all]) => {
      const frameTimes = all.flatMap((scroll) => scroll.frameTimes);
      const mean = sum(frameTimes) / frameTimes.length;
      const blankFrames = sum(all.map((scroll) => scroll.blankFrames));
      console.log(
        `  ${name.padEnd(8)} ${mean.toFixed(1)} ms a frame, ${blankFrames} with blank rows`,
      );
      return mean;
    });
    console.log(`  ratio    ${(app / control).toFixed(2)}`);
  });
}

const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);
