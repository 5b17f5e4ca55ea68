import { blocState } from '../bloc_state';

export class RecentSearchState extends blocState({
  /** The latest first. */
  searches: [] as readonly string[],
}) {}
