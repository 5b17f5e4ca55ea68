import { blocState } from '../bloc_state';

export class RecentSearchState extends blocState({
  /** Sorted from latest to oldest. */
  searches: [] as readonly string[],
}) {}
