/** Whether a wine suits the customer's taste. */
export enum LikeThis {
  Like = 'LikeThis.Like',
  Dislike = 'LikeThis.Dislike',
  Maybe = 'LikeThis.Maybe',
}

const likeThreshold = 0.6;

/**
 * Returns whether a wine with this score suits the customer. If the back end can't rate a wine, it sends the score 0.6
 * and the verdict "maybe".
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
