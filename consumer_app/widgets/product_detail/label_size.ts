const usual = 16;
const smallest = 11;
const lines = 3;
/** The average width of a letter, relative to the font size. */
const letter = 0.55;
/**
 * The average share of a line that is covered by text. The end of a line often stays empty, because lines only break
 * between words.
 */
const filled = 0.8;

/**
 * Estimates the font size at which each label fits into three lines. Returns at least 11. Measuring the labels instead
 * would show a wrong size in the first frame.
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
