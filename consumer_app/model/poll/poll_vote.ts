/** The customer's answer to one question of a poll. */
export interface PollVote {
  readonly question: string;
  readonly answer: string;
  readonly questionNumber: number;
  readonly complete: boolean;
}
