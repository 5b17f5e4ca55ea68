import { FlashList } from '@shopify/flash-list';
import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { productionConfig } from '../../consumer_app/app_config';
import { SearchBloc } from '../../consumer_app/blocs/search_bloc';
import { SearchState } from '../../consumer_app/blocs/states/bloc_search_state';
import { SearchMethod } from '../../consumer_app/model/search/search_method';
import { SearchPageResult } from '../../consumer_app/model/search/search_page_result';
import { SearchType } from '../../consumer_app/model/search/search_type';
import { SearchResultsPage } from '../../consumer_app/pages/search_results_page';
import { AuthService } from '../../consumer_app/services/auth_service';
import { resultsPerPage } from '../../consumer_app/services/search_service';
import { pageRoute } from '../../consumer_app/shared/navigation/page_route';
import {
  ProviderContainer,
  ProviderScope,
  override,
} from '../../consumer_app/shared/provider_container';
import { startServices } from '../../consumer_app/start_services';
import { appConfigProvider } from '../../consumer_app/top_level_providers';
import { AppNavigation } from '../../consumer_app/widgets/navigation/app_navigation';
import { ResultCard } from '../../consumer_app/widgets/search/result_card';
import { demoCustomer } from '../../local_backend/shop/seed/customers';

// Opens the page with search results. In the URL, `results` sets how many results there are. `bare` opens a plain list
// of the same cards instead, for comparison.
const query = new URLSearchParams(location.search);
const count = Number(query.get('results'));

async function fill(bloc: SearchBloc): Promise<void> {
  await AuthService.instance().getApiHostUrl();
  const body = new URLSearchParams({
    customerEmail: demoCustomer.email,
    password: demoCustomer.password,
  });
  const { responseData: session } = await (await fetch('/login', { method: 'POST', body })).json();
  const headers = { authorization: `JWTBearer ${session.token}` };
  const url = `/pagedSearch?pageNum=0&pageSize=${count}&view=Wines`;
  const { responseData } = await (await fetch(url, { method: 'POST', headers })).json();
  const { wines } = responseData.search;
  const { pages } = bloc;
  const pageAt = async (index: number) => {
    const page = wines.slice(index * resultsPerPage, (index + 1) * resultsPerPage);
    const search = { ...responseData.search, wines: page, totalWines: wines.length };
    return pages.toListPage(SearchPageResult.fromJson({ ...responseData, search }), index);
  };
  while (pages.list.hasMore) for await (const _ of pages.list.load(pageAt, () => 0));
  bloc.searchType = SearchType.Wine;
  bloc.searchStarted = true;
  bloc.state.publish(new SearchState({ searchPageResult: bloc.pages.merged }));
}

const context = {
  searchType: SearchType.Wine,
  isRecommended: false,
  properties: () => ({}),
  onReturn: () => {},
};

const BareList = () => (
  <FlashList
    data={SearchBloc.instance().pages.merged?.search?.results}
    renderItem={({ item }) => <ResultCard item={item} context={context} />}
    drawDistance={innerHeight / 2}
  />
);

const Results = () => <SearchResultsPage searchMethod={SearchMethod.AppRoute} close={() => {}} />;

const first = pageRoute('results', async () => (query.has('bare') ? BareList : Results));
const container = new ProviderContainer([override(appConfigProvider, () => productionConfig)]);
startServices(container);

registerRootComponent(() => {
  const [isFilled, setIsFilled] = useState(false);
  useEffect(() => {
    void fill(SearchBloc.instance()).then(() => setIsFilled(true));
  }, []);
  return (
    <ProviderScope container={container}>
      <SafeAreaProvider>{isFilled && <AppNavigation first={first} />}</SafeAreaProvider>
    </ProviderScope>
  );
});
