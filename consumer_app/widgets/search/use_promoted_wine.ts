import {
  PromotedWineEventClear,
  PromotedWineEventFetch,
} from '../../blocs/events/bloc_promoted_wine_event';
import { PromotedWineBloc } from '../../blocs/promoted_wine_bloc';
import { SearchType } from '../../model/search/search_type';
import type { Search } from '../../services/search/search_parameters';
import { useOwnedBloc } from '../../shared/bloc_hooks';

/** The wine above the results. Only a search for wines has one. */
export function usePromotedWine() {
  const bloc = useOwnedBloc(() => new PromotedWineBloc());
  const recommendFor = ({ filters, searchText, searchType }: Search) =>
    bloc.emitEvent(
      searchType === SearchType.Wine
        ? new PromotedWineEventFetch(searchText, filters)
        : new PromotedWineEventClear(),
    );
  return { bloc, recommendFor };
}
