import { blocState } from '../bloc_state';

export class SorvinPaymentState extends blocState({
  /** The back end has taken the member's change. */
  updated: false,
  /** Nobody could tell what became of the change. */
  isUnclear: false,
}) {}
