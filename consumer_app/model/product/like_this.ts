/** Whether a wine suits the customer's taste. */
export enum LikeThis {
  Like = 'LikeThis.Like',
  Dislike = 'LikeThis.Dislike',
  Maybe = 'LikeThis.Maybe',
}

const boundary = 0.6;

/**
 * The score decides. The back end's own verdict counts only at the boundary, which also stands for
 * wines that nobody could judge.
 */
export function verdictOfScore(
  score: number | undefined,
  ownVerdict: LikeThis | undefined,
): LikeThis {
  if (score === undefined) return LikeThis.Maybe;
  if (score === boundary && ownVerdict === LikeThis.Maybe) return LikeThis.Maybe;
  return score < boundary ? LikeThis.Dislike : LikeThis.Like;
}

/** Moves the decimal point of the score's own digits, since a multiplication turns 0.57 into 56.99… */
export function percentageOfScore(score: number): string {
  const [digits, exponent = '0'] = String(score).split('e');
  return `${Number(`${digits}e${Number(exponent) + 2}`)}%`;
}
