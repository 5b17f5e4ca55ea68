/** Whether a wine suits the customer's taste. */
export enum LikeThis {
  Like = 'LikeThis.Like',
  Dislike = 'LikeThis.Dislike',
  Maybe = 'LikeThis.Maybe',
}

const likeThreshold = 0.6;

/**
 * Returns whether a wine with this score suits the customer. `backEndVerdict` only matters for the score 0.6, which the
 * back end also sends if it can't rate the wine.
 */
export function verdictOfScore(
  score: number | undefined,
  backEndVerdict: LikeThis | undefined,
): LikeThis {
  if (score === undefined) return LikeThis.Maybe;
  if (score === likeThreshold && backEndVerdict === LikeThis.Maybe) return LikeThis.Maybe;
  return score < likeThreshold ? LikeThis.Dislike : LikeThis.Like;
}

/**
 * Formats a score as a percentage. Moves the decimal point in the text, since a multiplication turns 0.57 into 56.99…
 */
export function percentageOfScore(score: number): string {
  const [digits, exponent = '0'] = String(score).split('e');
  return `${Number(`${digits}e${Number(exponent) + 2}`)}%`;
}
