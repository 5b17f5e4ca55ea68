import { RecentSearchBloc } from './blocs/recent_search_bloc';
import { SearchBloc } from './blocs/search_bloc';
import { singletonProvider } from './shared/provider_container';

// Apart from the other providers, since the start of the app needs none of this.
export const searchBlocProvider = singletonProvider(SearchBloc.instance);
export const recentSearchBlocProvider = singletonProvider(RecentSearchBloc.instance);
