import { blocState } from '../bloc_state';

export class SorvinPaymentState extends blocState({
  /** The back end has saved the member's change. */
  updated: false,
  /** It is unknown whether the change was saved. */
  isUnclear: false,
}) {}
