/** The status of a case split, which is the number of bottles of each type of wine in a case. */
export interface CaseSplitStatus {
  readonly message: string;
  /** True if the split has exactly as many bottles as the case. Also true for an empty split where that is allowed. */
  readonly isComplete: boolean;
}
