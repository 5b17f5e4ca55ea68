import { Filter } from '../model/search/filter';
import { SearchType } from '../model/search/search_type';
import { SortOrder } from '../model/search/sort_order';
import { noResponse, scriptedBackEnd } from '../testing/back_end';
import type { ResponseOrHandler, ScriptedResponse } from '../testing/back_end';
import { settled } from '../testing/bloc_states';
import {
  SearchEventAutocomplete,
  SearchEventClear,
  SearchEventFetch,
  SearchEventFetchNext,
  SearchEventFetchTopMessage,
  SearchEventFilter,
  SearchEventHandleArguments,
  SearchEventSearchPageVisibilityChanged,
  SearchEventSort,
} from './events/bloc_search_event';
import type { SearchEvent } from './events/bloc_search_event';
import { SearchBloc } from './search_bloc';

interface Page {
  count?: number;
  total?: number;
  more?: object;
}

const emptyResult = {
  ...{ wines: [], cases: [], makers: [], groups: [], otherProducts: [] },
  ...{ totalWines: 0, totalCases: 0, totalMakers: 0, totalGroups: 0, totalOtherProducts: 0 },
};

/** Returns a page of wines. The name of each wine consists of the values in the request and the index of the wine. */
function pageFor(query: URLSearchParams, { count = 10, total = 30, more }: Page): ScriptedResponse {
  const requestedValues = ['searchText', 'filterWineType', 'sortWines', 'pageNum']
    .map((name) => query.get(name))
    .filter(Boolean);
  const wines = Array.from({ length: count }, (_, index) => ({
    name: `${requestedValues.join(' ')}.${index}`,
  }));
  return { data: { search: { ...emptyResult, wines, totalWines: total }, ...more } };
}

interface Request {
  readonly query: URLSearchParams;
  readonly respond: (response: ScriptedResponse | Error) => void;
}

const requests: Request[] = [];

/** A search bloc whose searches and suggestions stay in flight until the test responds to them, in any order. */
function createSearcher(banner: ResponseOrHandler = { status: 404 }) {
  const sentRequests: Request[] = [];
  const hold = ({ url }: { url: string }) =>
    new Promise<ScriptedResponse>((resolve, reject) => {
      const query = new URL(url).searchParams;
      const respond = (response: ScriptedResponse | Error) =>
        response instanceof Error ? reject(response) : resolve(response);
      sentRequests.push({ query, respond });
      requests.push({ query, respond });
    });
  const backEnd = scriptedBackEnd({
    'POST pagedSearch': hold,
    'GET autocomplete': hold,
    'GET content/assortment': banner,
  });
  const bloc = new SearchBloc();
  return {
    ...backEnd,
    bloc,
    sentRequests,
    async send(...events: SearchEvent[]) {
      for (const event of events) bloc.emitEvent(event);
      await settled();
    },
    /** Responds to a request. `index` is its position among all requests that were sent. */
    async respond(index: number, page: Page = {}) {
      const { query, respond } = sentRequests[index]!;
      const words = query.get('query');
      respond(
        words === null
          ? pageFor(query, page)
          : { data: { results: [{ itemType: 'product', name: `${words}?`, urlString: words }] } },
      );
      await settled();
    },
    async fail(index: number) {
      sentRequests[index]!.respond(new Error('Connection lost'));
      await settled();
    },
    /**
     * What the customer sees: the name of the first suggestion or result, `waiting` while loading, or `nothing` after
     * the search was cleared.
     */
    get visibleText() {
      const state = bloc.state.latest;
      if (state?.searchCleared) return 'nothing';
      const [suggestion] = state?.searchSuggestions ?? [];
      const [wine] = state?.searchPageResult?.search?.results ?? [];
      const first = suggestion?.name ?? wine?.name;
      return state?.isFetching && !state.isFetchingNext ? 'waiting' : first;
    },
  };
}

type Searcher = ReturnType<typeof createSearcher>;

const searchFor = (words: string) =>
  new SearchEventFetch({ text: words, searchType: SearchType.Wine });
const filterByRed = () => new SearchEventFilter([Filter.choosing('filterWineType', 'Red')]);
const sortByPrice = () => new SearchEventSort(SortOrder.of('sortWines', 'price'));
const typed = (words: string) => new SearchEventAutocomplete(words);

// Respond to the remaining requests: their timeouts would keep the tests from ending.
afterEach(() => requests.splice(0).forEach(({ respond }) => respond({})));

test.each<[string, SearchEvent[], number[], string]>([
  [
    'the results of the latest of two searches',
    [searchFor('rioja'), searchFor('malbec')],
    [0, 1],
    'malbec 0.0',
  ],
  [
    'the results of the latest of two searches if the responses arrive in reverse order',
    [searchFor('rioja'), searchFor('malbec')],
    [1, 0],
    'malbec 0.0',
  ],
  [
    'a spinner while only the previous of two searches has a response',
    [searchFor('rioja'), searchFor('malbec')],
    [0],
    'waiting',
  ],
  [
    'filtered results if the unfiltered ones arrive after them',
    [searchFor('rioja'), filterByRed()],
    [1, 0],
    'rioja Red 0.0',
  ],
  [
    'results for the chosen sort order and filter if the responses arrive in reverse order',
    [searchFor('rioja'), sortByPrice(), filterByRed()],
    [2, 1, 0],
    'rioja Red price 0.0',
  ],
  [
    'suggestions if results of the previous search arrive after them',
    [searchFor('rioja'), typed('mal')],
    [1, 0],
    'mal?',
  ],
  [
    'suggestions if results of the previous search arrive before them',
    [searchFor('rioja'), typed('mal')],
    [0, 1],
    'mal?',
  ],
  [
    'suggestions for the latest text if those for a shorter one arrive after them',
    [typed('mal'), typed('malb')],
    [1, 0],
    'malb?',
  ],
  [
    'results if suggestions arrive after them',
    [typed('mal'), searchFor('malbec')],
    [1, 0],
    'malbec 0.0',
  ],
  [
    'nothing if results arrive after the search was cleared',
    [searchFor('rioja'), new SearchEventClear()],
    [0],
    'nothing',
  ],
  [
    'nothing if suggestions arrive after the search was cleared',
    [typed('mal'), new SearchEventClear()],
    [0],
    'nothing',
  ],
])('shows %s on the search page', async (_, events, responseOrder, expected) => {
  const search = createSearcher();
  for (const event of events) await search.send(event);
  for (const index of responseOrder) await search.respond(index);
  expect(search.visibleText).toBe(expected);
  expect(search.reports).toEqual([]);
});

test.each<[string, (search: Searcher) => Promise<void>, number]>([
  ['reports a failure of the latest search', (search) => search.fail(0), 1],
  [
    'ignores the failure of a search that was replaced',
    async (search) => {
      await search.send(searchFor('malbec'));
      await search.fail(0);
    },
    0,
  ],
  [
    'ignores the failure of a search that was cleared',
    async (search) => {
      await search.send(new SearchEventClear());
      await search.fail(0);
    },
    0,
  ],
  [
    'ignores the failure of a search while the customer is typing another one',
    async (search) => {
      await search.send(typed('mal'));
      await search.fail(0);
    },
    0,
  ],
])('%s', async (_, causeFailure, reportCount) => {
  const search = createSearcher();
  await search.send(searchFor('rioja'));
  await causeFailure(search);
  expect(search.reports).toHaveLength(reportCount);
});

test('repeats a failed search on "Retry", unless the customer has begun another search', async () => {
  const search = createSearcher();
  const first = searchFor('rioja');
  await search.send(first);
  await search.fail(0);
  await search.send(first);
  await search.respond(1);
  expect(search.visibleText).toBe('rioja 0.0');

  await search.send(searchFor('malbec'));
  await search.respond(2);
  await search.send(first);
  expect(search.visibleText).toBe('malbec 0.0');
  expect(search.sentRequests).toHaveLength(3);
});

describe('the list of results', () => {
  const names = ({ bloc }: Searcher) =>
    bloc.pages.merged?.search?.wines?.map(({ name = '' }) => name.replace(/^rioja /, '')) ?? [];
  const requestedPages = ({ sentRequests }: Searcher) =>
    sentRequests.map(({ query }) => query.get('pageNum'));
  const next = () => new SearchEventFetchNext();

  async function searchWithResults(page?: Page) {
    const search = createSearcher();
    await search.send(searchFor('rioja'));
    await search.respond(0, page);
    return search;
  }

  test('loads all pages of results, even if some have fewer results than requested', async () => {
    const search = await searchWithResults({ count: 9, total: 30 });
    for (const page of [1, 2]) {
      expect(search.bloc.pages.list.hasMore).toBe(true);
      await search.send(next(), next());
      await search.respond(page, { count: 8, total: 30 });
    }
    await search.send(next());
    expect(requestedPages(search)).toEqual(['0', '1', '2']);
    expect([names(search)[8], names(search)[9], names(search)[24]]).toEqual(['0.8', '1.0', '2.7']);
    expect(search.bloc.pages.list.hasMore).toBe(false);
  });

  test('drops a stale page of results that was requested before the customer set a filter', async () => {
    const search = await searchWithResults();
    await search.send(next());
    await search.send(filterByRed());
    await search.respond(2, { count: 3, total: 3 });
    await search.respond(1);
    expect(search.visibleText).toBe('rioja Red 0.0');
    expect(names(search)).toHaveLength(3);
  });

  test('keeps the loaded results when the next page fails to load, and can retry that page', async () => {
    const search = await searchWithResults();
    await search.send(next());
    await search.fail(1);
    expect([names(search).length, search.bloc.state.latest?.hasNetworkFailure]).toEqual([10, true]);
    await search.send(next());
    await search.respond(2);
    expect(requestedPages(search)).toEqual(['0', '1', '1']);
    expect(names(search)).toHaveLength(20);
  });

  test('ignores new searches from the results page while the filter page covers it, but loads more results', async () => {
    const search = await searchWithResults();
    await search.send(
      new SearchEventSearchPageVisibilityChanged(false),
      next(),
      searchFor('malbec'),
      sortByPrice(),
    );
    expect(search.sentRequests.map(({ query }) => query.toString())).toEqual([
      expect.stringContaining('pageNum=0'),
      expect.stringMatching(/pageNum=1.*searchText=rioja/),
    ]);
  });
});

test('starts a search from a link, even if the filter page of another search is open', async () => {
  const search = createSearcher();
  await search.send(
    new SearchEventSearchPageVisibilityChanged(false),
    new SearchEventHandleArguments({ filterWineStyle: 'Fruity Red', pageNum: '2' }),
  );
  expect(search.bloc.awaitsResultsPage).toBe(true);
  expect(search.calls).toEqual([
    'POST pagedSearch?filterWineStyle=Fruity+Red&pageNum=0&pageSize=10&searchText&view=Wines',
  ]);
});

describe('the banner for wines', () => {
  const titleOf = ({ bloc }: Searcher) => bloc.banners.of(SearchType.Wine)?.title;
  const bannerCalls = ({ calls }: Searcher) =>
    calls.filter((call) => call.includes('-wine-banner'));

  test('shows the results before the banner has loaded, and requests the banner only once', async () => {
    let respond = () => {};
    const page = { objects: [{ name: 'title', objectType: 's', labelText: 'A dozen' }] };
    const search = createSearcher(
      () => new Promise((resolve) => (respond = () => resolve({ data: page }))),
    );
    await search.send(searchFor('rioja'));
    await search.respond(0);
    expect(search.visibleText).toBe('rioja 0.0');
    const states = jest.fn();
    search.bloc.state.subscribe(states);
    respond();
    await settled();
    expect([search.visibleText, titleOf(search)]).toEqual(['rioja 0.0', 'A dozen']);
    expect(states).toHaveBeenCalled();

    await search.send(searchFor('malbec'));
    await search.respond(1);
    expect(bannerCalls(search)).toHaveLength(1);
  });

  test('hides the banner, without an error, if it fails to load', async () => {
    const search = createSearcher(noResponse);
    await search.send(searchFor('rioja'));
    await search.respond(0);
    expect([search.visibleText, titleOf(search)]).toEqual(['rioja 0.0', undefined]);
    expect(bannerCalls(search)).toHaveLength(1);
    expect(search.reports).toEqual([]);
  });
});

test('shows each message on the search page once, even if the messages were loaded twice', async () => {
  const objects = [{ name: 'topMessage1', objectType: 's', labelText: 'Scan the label' }];
  const search = createSearcher({ data: { objects } });
  await search.send(new SearchEventFetchTopMessage());
  await search.send(new SearchEventFetchTopMessage());
  expect(search.bloc.topMessages).toEqual(['Scan the label']);
});

test.each([
  ['cases', { totalCases: 3, totalMakers: 1 }, 'Cases'],
  ['winemakers', { totalMakers: 1 }, 'Winemakers'],
])(
  'searches for only %s if the first response has their number, but an empty list of them',
  async (_, totals, view) => {
    const { calls } = await searched({ data: { search: { ...emptyResult, ...totals } } });
    expect(calls).toHaveLength(2);
    expect(calls[1]).toContain(`view=${view}`);
  },
);

async function searched(response: ScriptedResponse) {
  let responseCount = 0;
  const backEnd = scriptedBackEnd({
    'POST pagedSearch': () => (responseCount++ === 0 ? response : noResponse()),
  });
  const bloc = new SearchBloc();
  bloc.emitEvent(new SearchEventFetch({ text: 'dozen' }));
  await settled();
  return { ...backEnd, bloc };
}

test('shows an error if the search results have no list for some kinds of products', async () => {
  const { reports, bloc } = await searched({ data: { search: { wines: [] } } });
  expect(bloc.state.latest?.hasNetworkFailure).toBe(true);
  expect(reports).toHaveLength(1);
});
