import type { Page } from '@playwright/test';
import { showFirstShelf } from './first_shelf.ts';
import { withPrograms } from './programs.ts';

const wines = 1000;
const rounds = 3;
const pointsPerFrame = 120;

interface Scroll {
  readonly frameTimes: number[];
  readonly blankFrames: number;
}

/** Scrolls the first shelf to its last wine, by the same distance in each frame. */
const scrollOnce = (page: Page): Promise<Scroll> =>
  page.evaluate(async (step) => {
    const wine = document.querySelector('[role=link]');
    let shelf = wine?.parentElement;
    while (shelf && !/auto|scroll/.test(getComputedStyle(shelf).overflowX)) {
      shelf = shelf.parentElement;
    }
    if (!wine || !shelf) throw new Error('There is no shelf');
    const { left, width } = shelf.getBoundingClientRect();
    const height = wine.getBoundingClientRect().top + 20;
    const isWineAt = (x: number) => document.elementFromPoint(x, height)?.closest('[role=link]');
    // There is a gap between two wines.
    const isBlankAt = (share: number) => {
      const x = left + width * share;
      return !isWineAt(x) && !isWineAt(x + 20);
    };
    const nextFrame = () => new Promise<number>(requestAnimationFrame);

    shelf.scrollLeft = width;
    for (let wait = 0; wait < 30; wait++) await nextFrame();
    const frameTimes: number[] = [];
    let blankFrames = 0;
    let former = await nextFrame();
    while (shelf.scrollLeft + 2 * width < shelf.scrollWidth) {
      shelf.scrollLeft += step;
      const now = await nextFrame();
      frameTimes.push(now - former);
      former = now;
      if ([0.05, 0.35, 0.65, 0.9].some(isBlankAt)) blankFrames++;
    }
    return { frameTimes, blankFrames };
  }, pointsPerFrame);

/** Compares a fast scroll along a long shelf with a bare list of the same wines, in turns. */
export async function benchScrollList(): Promise<void> {
  await withPrograms({ shelf: { wines } }, async (programs) => {
    for (const { page } of programs) await showFirstShelf(page);
    const scrolls = new Map(programs.map(({ name }) => [name, [] as Scroll[]]));
    for (let round = 0; round < rounds; round++) {
      for (const { name, page } of programs) scrolls.get(name)?.push(await scrollOnce(page));
    }

    console.log(`Scrolling along ${wines} wines, ${pointsPerFrame * 60} points a second`);
    const [control = NaN, app = NaN] = [...scrolls].map(([name, all]) => {
      const frameTimes = all.flatMap((scroll) => scroll.frameTimes);
      const mean = sum(frameTimes) / frameTimes.length;
      const blankFrames = sum(all.map((scroll) => scroll.blankFrames));
      console.log(
        `  ${name.padEnd(8)} ${mean.toFixed(1)} ms a frame, ${blankFrames} with blank places`,
      );
      return mean;
    });
    console.log(`  ratio    ${(app / control).toFixed(2)}`);
  });
}

const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);
