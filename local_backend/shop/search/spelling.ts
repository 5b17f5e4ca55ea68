/** Returns the edit distance: the number of letters to change, add, remove, or swap with their neighbour. */
function distance(one: string, other: string): number {
  let [rowBeforePrevious, previousRow]: number[][] = [
    [],
    Array.from({ length: other.length + 1 }, (_, column) => column),
  ];
  for (let row = 1; row <= one.length; row++) {
    const currentRow = [row];
    for (let column = 1; column <= other.length; column++) {
      const isSame = one[row - 1] === other[column - 1];
      let best = Math.min(
        previousRow![column]! + 1,
        currentRow[column - 1]! + 1,
        previousRow![column - 1]! + (isSame ? 0 : 1),
      );
      const isSwapped = one[row - 1] === other[column - 2] && one[row - 2] === other[column - 1];
      if (row > 1 && column > 1 && isSwapped)
        best = Math.min(best, rowBeforePrevious![column - 2]! + 1);
      currentRow.push(best);
    }
    [rowBeforePrevious, previousRow] = [previousRow, currentRow];
  }
  return previousRow![other.length]!;
}

/** Returns the most similar known word, or `undefined` if none is similar enough. */
export function corrected(word: string, vocabulary: ReadonlySet<string>): string | undefined {
  const maxEdits = word.length < 4 ? 0 : word.length < 7 ? 1 : 2;
  let best: { known: string; edits: number } | undefined;
  for (const known of vocabulary) {
    if (Math.abs(known.length - word.length) > maxEdits) continue;
    const edits = distance(word, known);
    if (edits <= maxEdits && edits < (best?.edits ?? Infinity)) best = { known, edits };
  }
  return best?.known;
}
