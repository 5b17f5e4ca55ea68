const usual = 16;
const smallest = 11;
const lines = 3;
/** The average width of a letter, relative to the font size. */
const letter = 0.55;
/**
 * The average part of a line that is filled with text. Lines are seldom full, because they only break between words.
 */
const filled = 0.8;

/**
 * Returns the font size at which all labels fit into three lines below their icons, but at least 11. An estimate,
 * because measuring would delay the correct size by a frame.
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
