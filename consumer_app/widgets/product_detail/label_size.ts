const usual = 16;
const smallest = 11;
const lines = 3;
/** How wide a letter is, as a share of the font's size. */
const letter = 0.55;
/** Lines break between words, so that they are seldom full. */
const filled = 0.8;

/**
 * The size at which all of these labels fit into three lines below a tile. It is worked out rather than measured,
 * so that they have it in their first frame.
 */
export function labelSize(
  labels: readonly string[],
  { width, fontScale }: { width: number; fontScale: number },
): number {
  const fitting = labels.map((label) => {
    const longestWord = Math.max(...label.split(/\s+/).map((word) => word.length));
    return Math.min(width / longestWord, (lines * filled * width) / label.length) / letter;
  });
  return Math.max(smallest, Math.floor(Math.min(usual * fontScale, ...fitting)));
}
