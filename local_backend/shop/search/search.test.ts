import { signInClient } from '../../testing/sign_in_client.ts';

const lists = ['wines', 'cases', 'makers', 'groups', 'otherProducts'] as const;

async function searcher() {
  const { get, send } = await signInClient();
  const search = async (query: string, page = 0) =>
    (await send('POST', `pagedSearch?pageNum=${page}&pageSize=10&${query}`)).responseData;
  return { get, search, send };
}

test.each([
  ['gruner veltliner', 'wines', 3, {}],
  ['GRÜNER', 'wines', 3, {}],
  ['pehuenal malb', 'wines', 1, {}],
  ['new zealand', 'wines', 10, { totalWines: 12 }],
  ['dessert', 'wines', 10, { totalWines: 10 }],
  ['gin', 'otherProducts', 2, {}],
  ['corkscrews', 'groups', 1, {}],
  // Without `view`, the response contains only the number of matching cases and winemakers, not the list.
  ['dozen', undefined, 0, { totalCases: 4 }],
  ['dozen&view=Cases', 'cases', 4, {}],
  ['gorsehill', undefined, 0, { totalMakers: 1 }],
  ['gorsehill&view=Winemakers', 'makers', 1, {}],
  ['zzz', undefined, 0, {}],
  ['&view=Wines', 'wines', 10, {}],
])(
  'responds to a search for "%s" with results of at most one kind (%s: %i)',
  async (searchText, list, count, totals) => {
    const { search } = (await (await searcher()).search(`searchText=${searchText}`)) as {
      search: Record<string, unknown[]>;
    };
    const filled = lists.filter((each) => search[each]!.length > 0);
    expect(filled).toEqual(list === undefined ? [] : [list]);
    expect(search[list ?? 'wines']).toHaveLength(count);
    expect(search).toMatchObject(totals);
  },
);

test('corrects a spelling mistake on each page of the results', async () => {
  const { search } = await searcher();
  const { search: first, spellingSuggestion } = await search('searchText=chardonay');
  expect(spellingSuggestion).toEqual({ inputText: 'chardonay', correctedText: 'chardonnay' });
  const [correct, misspelt] = await Promise.all(
    ['chardonnay', 'chardonay'].map((text) => search(`searchText=${text}`, 1)),
  );
  expect(misspelt.search).toEqual(correct.search);
  const names = [...first.wines, ...misspelt.search.wines].map(({ name }) => name);
  expect(new Set(names).size).toBe(20);
  expect((await search('searchText=malbec')).spellingSuggestion).toBeNull();
});

interface Filter {
  filterName: string;
  filterValues: { value: string; count: number }[];
}

test('counts the results that each value of an unused filter would leave', async () => {
  const { search } = await searcher();
  const filteredQuery = 'searchText=&view=Wines&filterWineType=Red&filterCountry=France';
  const { filters, selectableFilters } = await search(filteredQuery);
  const others = [...(filters as Filter[]), ...(selectableFilters as Filter[])].filter(
    ({ filterName }) => !filteredQuery.includes(filterName),
  );
  expect(others.map(({ filterName }) => filterName)).toContain('filterGrape');
  for (const { filterName, filterValues } of others) {
    for (const { value, count } of filterValues) {
      const narrowed = await search(`${filteredQuery}&${filterName}=${encodeURIComponent(value)}`);
      expect([filterName, value, narrowed.search.totalWines]).toEqual([filterName, value, count]);
    }
  }
});

test('still offers filter values when a filter leaves no results', async () => {
  const { search } = await searcher();
  const { filters, search: found } = await search(
    'searchText=picpoul&view=Wines&filterWineFineWine=Fine+Wine',
  );
  expect(found.totalWines).toBe(0);
  expect((filters as Filter[]).every(({ filterValues }) => filterValues.length > 0)).toBe(true);
});

test('accepts wine types that the app has encoded twice', async () => {
  const { search } = await searcher();
  const wineType = encodeURIComponent('Dessert+%26+Fortified');
  expect((await search(`view=Wines&filterWineType=${wineType}`)).search.totalWines).toBe(10);
});

test('sorts wines in the requested order, and offers no sort orders for groups', async () => {
  const { search } = await searcher();
  const found = await search('searchText=malbec&view=Wines&sortWines=priceHigh');
  const prices = found.search.wines.map(({ sorvinPrice }: { sorvinPrice: number }) => sorvinPrice);
  expect(prices).toEqual(prices.toSorted((a: number, b: number) => b - a));
  expect(new Set(prices).size).toBeGreaterThan(2);
  expect(found.sorts.length).toBeGreaterThan(1);
  expect((await search('searchText=&view=Groups')).sorts).toEqual([]);
});

test('finds wines that were added to the catalogue for a test', async () => {
  const { search, send } = await searcher();
  await send('POST', '_control/shelf', '{"wines":1000}');
  expect((await search('searchText=&view=Wines')).search.totalWines).toBeGreaterThanOrEqual(1000);
});

test.each([
  ['malbec', 'Joaquín Altaverde Ditch Digger’s Malbec'],
  ['picpoul', undefined],
])(
  'recommends a wine in a search for "%s" only if its score is high (%s)',
  async (searchText, name) => {
    const { get } = await searcher();
    const { product } = await get(`topRecommendation?searchText=${searchText}&view=Wines`);
    expect(product?.name).toBe(name);
  },
);

test('suggests a name first if one of its words begins with the typed letters', async () => {
  const { get } = await searcher();
  const { results } = await get('autocomplete?query=solene');
  expect(results[0]).toMatchObject({ itemType: 'winemaker', urlString: 'solene-auberjac' });
  // A popular group also matches, but must not come first: only the name of its founder contains "hollow".
  const { results: hollow } = await get('autocomplete?query=hollow');
  expect(hollow[0]).toMatchObject({ itemType: 'winemaker', urlString: 'hollowmere-still' });
  expect((await get('autocomplete?query=')).results).toEqual([]);
});
