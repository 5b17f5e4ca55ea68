/** Returns the edit distance: the number of letters to change, add, remove, or swap with their neighbour. */
function distance(one: string, other: string): number {
  let [beforeLast, last]: number[][] = [
    [],
    Array.from({ length: other.length + 1 }, (_, at) => at),
  ];
  for (let row = 1; row <= one.length; row++) {
    const next = [row];
    for (let at = 1; at <= other.length; at++) {
      const isSame = one[row - 1] === other[at - 1];
      let best = Math.min(last![at]! + 1, next[at - 1]! + 1, last![at - 1]! + (isSame ? 0 : 1));
      const isSwapped = one[row - 1] === other[at - 2] && one[row - 2] === other[at - 1];
      if (row > 1 && at > 1 && isSwapped) best = Math.min(best, beforeLast![at - 2]! + 1);
      next.push(best);
    }
    [beforeLast, last] = [last, next];
  }
  return last![other.length]!;
}

/** Returns the most similar known word, or `undefined` if none is similar enough. */
export function corrected(word: string, vocabulary: ReadonlySet<string>): string | undefined {
  const allowed = word.length < 4 ? 0 : word.length < 7 ? 1 : 2;
  let best: { known: string; far: number } | undefined;
  for (const known of vocabulary) {
    if (Math.abs(known.length - word.length) > allowed) continue;
    const far = distance(word, known);
    if (far <= allowed && far < (best?.far ?? Infinity)) best = { known, far };
  }
  return best?.known;
}
