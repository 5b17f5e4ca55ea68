import { SearchService } from '../services/search_service';
import { singletonProvider } from '../shared/provider_container';
import { singleton } from '../shared/singletons';
import { BlocEventStateBase } from './bloc_event_state_base';
import {
  RecentSearchEventAdd,
  RecentSearchEventClear,
  RecentSearchEventDelete,
  RecentSearchEventGet,
} from './events/bloc_recent_search_event';
import type { RecentSearchEvent } from './events/bloc_recent_search_event';
import { RecentSearchState } from './states/bloc_recent_search_state';

export class RecentSearchBloc extends BlocEventStateBase<RecentSearchEvent, RecentSearchState> {
  static readonly instance = singleton('customer', () => new RecentSearchBloc());

  protected async *eventHandler(event: RecentSearchEvent): AsyncGenerator<RecentSearchState> {
    yield new RecentSearchState({ searches: await this.searchesAfter(event) });
  }

  private searchesAfter(event: RecentSearchEvent): Promise<string[]> {
    const { recentSearches } = SearchService.instance();
    if (event instanceof RecentSearchEventAdd) return recentSearches.add(event.text);
    if (event instanceof RecentSearchEventDelete) return recentSearches.delete(event.text);
    if (event instanceof RecentSearchEventClear) return recentSearches.clear();
    event satisfies RecentSearchEventGet;
    return recentSearches.load();
  }
}

export const recentSearchBlocProvider = singletonProvider(RecentSearchBloc.instance);
