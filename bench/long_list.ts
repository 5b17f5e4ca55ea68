import { scrollOnce, typeLetters } from './scrolling.ts';
import type { WatchedPage } from './scrolling.ts';
import { compare, median } from './timing.ts';

const rounds = 30;

type Named = readonly [name: string, program: WatchedPage];
type Round = readonly [previous: number, latter: number];

/**
 * Compares two pages that were measured alternately, once in each round. Prints the times of only one round, the one
 * with the median ratio: between rounds, the machine's speed can change.
 */
function compareRounds(title: string, names: readonly [string, string], rounds: Round[]): void {
  const ratios = rounds.map(([previous, latter]) => latter / previous);
  const [previous, latter] = rounds[ratios.indexOf(median(ratios))]!;
  compare(title, [names[0], previous], [names[1], latter]);
}

/** Compares typing above a long list with typing above a short one, by the CPU time per letter. */
export async function compareTyping(
  title: string,
  field: { hint: string | RegExp; letters: string },
  short: Named,
  long: Named,
): Promise<void> {
  const work: Round[] = [];
  while (work.length < rounds) {
    work.push([
      await typeLetters(short[1], field.hint, field.letters),
      await typeLetters(long[1], field.hint, field.letters),
    ]);
  }
  compareRounds(title, [short[0], long[0]], work);
}

/** Compares scrolling the app's list with scrolling a plain list of the same rows, by the CPU time per frame. */
export async function compareScrolling(
  rows: string,
  bare: WatchedPage,
  [name, list]: Named,
): Promise<void> {
  const work: Round[] = [];
  let blankFrames = 0;
  while (work.length < rounds) {
    const control = await scrollOnce(bare);
    const scroll = await scrollOnce(list);
    work.push([control.work, scroll.work]);
    blankFrames += scroll.blank;
  }
  const title = `CPU time of each frame while ${rows} scroll; rows were missing in ${blankFrames} frames`;
  compareRounds(title, ['plain list', name], work);
}
