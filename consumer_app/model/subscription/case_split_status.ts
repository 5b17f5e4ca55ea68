/** What a customer reads about the bottles that they have shared out among the kinds. */
export interface CaseSplitStatus {
  readonly message: string;
  /** The split can be saved. */
  readonly isComplete: boolean;
}
