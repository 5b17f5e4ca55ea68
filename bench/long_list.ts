import { scrollOnce, typeLetters } from './scrolling.ts';
import type { WatchedPage } from './scrolling.ts';
import { compare, median } from './timing.ts';

const rounds = 30;

type NamedPage = readonly [name: string, program: WatchedPage];
type Round = readonly [first: number, second: number];

/**
 * Prints the times of two pages and their ratio, from the round with the median ratio. Both times are from the same
 * round, since the machine's speed can change between rounds.
 */
function compareRounds(title: string, pageNames: readonly [string, string], rounds: Round[]): void {
  const ratios = rounds.map(([first, second]) => second / first);
  const [first, second] = rounds[ratios.indexOf(median(ratios))]!;
  compare(title, [pageNames[0], first], [pageNames[1], second]);
}

/** Compares typing above a long list with typing above a short one, by the CPU time per letter. */
export async function compareTyping(
  title: string,
  field: { hint: string | RegExp; letters: string },
  shortList: NamedPage,
  longList: NamedPage,
): Promise<void> {
  const cpuTimes: Round[] = [];
  while (cpuTimes.length < rounds) {
    cpuTimes.push([
      await typeLetters(shortList[1], field.hint, field.letters),
      await typeLetters(longList[1], field.hint, field.letters),
    ]);
  }
  compareRounds(title, [shortList[0], longList[0]], cpuTimes);
}

/** Compares scrolling the app's list with scrolling a plain list of the same rows, by the CPU time per frame. */
export async function compareScrolling(
  rows: string,
  plainList: WatchedPage,
  [name, list]: NamedPage,
): Promise<void> {
  const cpuTimes: Round[] = [];
  let blankFrames = 0;
  while (cpuTimes.length < rounds) {
    const control = await scrollOnce(plainList);
    const scroll = await scrollOnce(list);
    cpuTimes.push([control.cpuTime, scroll.cpuTime]);
    blankFrames += scroll.blankFrames;
  }
  const title = `CPU time of each frame while ${rows} scroll; rows were missing in ${blankFrames} frames`;
  compareRounds(title, ['plain list', name], cpuTimes);
}
