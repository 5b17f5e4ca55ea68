import {
  PromotedWineEventClear,
  PromotedWineEventFetch,
} from '../../blocs/events/bloc_promoted_wine_event';
import { PromotedWineBloc } from '../../blocs/promoted_wine_bloc';
import type { SearchBanners } from '../../blocs/search/search_banners';
import { SearchType } from '../../model/search/search_type';
import type { Search } from '../../services/search/search_parameters';
import { useOwnedBloc } from '../../shared/bloc_hooks';

/**
 * Loads a recommended wine to show above the results. Loads none if there is a banner, or if the search isn't for
 * wines.
 */
export function usePromotedWine(banners: SearchBanners) {
  const bloc = useOwnedBloc(() => new PromotedWineBloc());
  const recommendFor = ({ filters, searchText, searchType }: Search) =>
    bloc.emitEvent(
      searchType === SearchType.Wine && !banners.of(searchType)
        ? new PromotedWineEventFetch(searchText, filters)
        : new PromotedWineEventClear(),
    );
  return { bloc, recommendFor };
}
