const defaultFontSize = 16;
const minFontSize = 11;
const maxLines = 3;
/** The average width of a letter, relative to the font size. */
const letterWidth = 0.55;
/**
 * The average share of a line that is covered by text. The end of a line often stays empty, because lines only break
 * between words.
 */
const filledShare = 0.8;

/**
 * Estimates the font size at which each label fits into three lines. Returns at least 11. Measuring the labels instead
 * would show a wrong size in the first frame.
 */
export function labelSize(
  labels: readonly string[],
  { width, fontScale }: { width: number; fontScale: number },
): number {
  const fittingSizes = labels.map((label) => {
    const longestWord = Math.max(...label.split(/\s+/).map((word) => word.length));
    return (
      Math.min(width / longestWord, (maxLines * filledShare * width) / label.length) / letterWidth
    );
  });
  return Math.max(minFontSize, Math.floor(Math.min(defaultFontSize * fontScale, ...fittingSizes)));
}
