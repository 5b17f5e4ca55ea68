import { blocState } from '../bloc_state';

export class SorvinPaymentState extends blocState({
  /** True if the back end has saved the member's change. */
  updated: false,
  /** True if it is unknown whether the change was saved. */
  isOutcomeUnknown: false,
}) {}
