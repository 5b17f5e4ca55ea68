import type { Locator } from '@playwright/test';
import { showLongShelf } from './long_shelf.ts';
import { withPrograms } from './programs.ts';
import { compare, mean } from './timing.ts';

const wines = 1000;
const rounds = 3;
const pointsPerFrame = 120;

interface Scroll {
  readonly frameTimes: number[];
  readonly blankFrames: number;
}

/** Scrolls a shelf almost to its last wine, by the same distance in each frame. */
const scrollOnce = (shelf: Locator): Promise<Scroll> =>
  shelf.evaluate(async (shelf, step) => {
    const { left, width } = shelf.getBoundingClientRect();
    const height = shelf.querySelector('[role=link]')!.getBoundingClientRect().top + 20;
    const isWineAt = (x: number) => document.elementFromPoint(x, height)?.closest('[role=link]');
    // True if no wine is visible at this share of the shelf's width. Checks two points, as one of them can be in the
    // gap between two wines.
    const isBlankAt = (share: number) => {
      const x = left + width * share;
      return !isWineAt(x) && !isWineAt(x + 20);
    };
    const nextFrame = () => new Promise<number>(requestAnimationFrame);

    shelf.scrollLeft = width;
    for (let wait = 0; wait < 30; wait++) await nextFrame();
    const frameTimes: number[] = [];
    let blankFrames = 0;
    let previous = await nextFrame();
    while (shelf.scrollLeft + 2 * width < shelf.scrollWidth) {
      shelf.scrollLeft += step;
      const now = await nextFrame();
      frameTimes.push(now - previous);
      previous = now;
      if ([0.05, 0.35, 0.65, 0.9].some(isBlankAt)) blankFrames++;
    }
    return { frameTimes, blankFrames };
  }, pointsPerFrame);

/** Compares scrolling fast along a shelf in our app and in the minimal app in `control/`. */
export async function benchScrollList(): Promise<void> {
  await withPrograms({ shelf: { wines } }, async (programs) => {
    const shelves = await Promise.all(
      programs.map(async ({ name, page }) => ({ name, shelf: await showLongShelf(page) })),
    );
    const frameTimes = { control: [] as number[], app: [] as number[] };
    let blankFrames = 0;
    for (let round = 0; round < rounds; round++) {
      for (const { name, shelf } of shelves) {
        const scroll = await scrollOnce(shelf);
        frameTimes[name].push(...scroll.frameTimes);
        if (name === 'app') blankFrames += scroll.blankFrames;
      }
    }
    compare(
      `Time of each frame while ${wines} wines scroll fast; wines were missing in ${blankFrames} frames`,
      ['control', mean(frameTimes.control)],
      ['app', mean(frameTimes.app)],
    );
  });
}
