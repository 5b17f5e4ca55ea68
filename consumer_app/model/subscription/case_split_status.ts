/** Whether a case split is complete. A case split is the number of bottles of each type of wine in a case. */
export interface CaseSplitStatus {
  readonly message: string;
  /**
   * True if the split has exactly as many bottles as the case, or if it is empty and `getCaseSplitStatus` allows that.
   */
  readonly isComplete: boolean;
}
