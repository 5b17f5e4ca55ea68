import { scrollOnce, typeLetters } from './scrolling.ts';
import type { WatchedPage } from './scrolling.ts';
import { compare, lowerQuartile } from './timing.ts';

const rounds = 30;

type Named = readonly [name: string, program: WatchedPage];

/** Compares the work of a letter above a long list with that above a short one. */
export async function compareTyping(
  title: string,
  field: { hint: string | RegExp; letters: string },
  short: Named,
  long: Named,
): Promise<void> {
  const work = { short: [] as number[], long: [] as number[] };
  for (let round = 0; round < rounds; round++) {
    work.short.push(await typeLetters(short[1], field.hint, field.letters));
    work.long.push(await typeLetters(long[1], field.hint, field.letters));
  }
  compare(title, [short[0], lowerQuartile(work.short)], [long[0], lowerQuartile(work.long)]);
}

/** Compares the work of a frame while a list scrolls with that of a bare list of the same rows. */
export async function compareScrolling(
  rows: string,
  bare: WatchedPage,
  [name, list]: Named,
): Promise<void> {
  const work = { bare: [] as number[], list: [] as number[] };
  let blankFrames = 0;
  for (let round = 0; round < rounds; round++) {
    work.bare.push((await scrollOnce(bare)).work);
    const scroll = await scrollOnce(list);
    work.list.push(scroll.work);
    blankFrames += scroll.blank;
  }
  compare(
    `The work of a frame while ${rows} scroll, ${blankFrames} of them with a gap`,
    ['a bare list', lowerQuartile(work.bare)],
    [name, lowerQuartile(work.list)],
  );
}
