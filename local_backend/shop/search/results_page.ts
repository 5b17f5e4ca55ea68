import type { CustomerState } from '../customer_state.ts';
import type { Shop } from '../shop.ts';
import type { AnyKind } from './kind.ts';
import { allKinds, correctedText, find, passes } from './search.ts';
import type { Choices, SearchMatch } from './search.ts';

export function resultsPage(query: URLSearchParams, shop: Shop, customer: CustomerState) {
  const searchText = query.get('searchText') ?? '';
  const search = (text: string) =>
    allKinds.map((kind) => ({ kind, found: find(text, kind, shop) }));
  const isEmpty = (all: ReturnType<typeof search>) => all.every(({ found }) => found.length === 0);

  let all = search(searchText);
  const correction = isEmpty(all) ? correctedText(searchText, shop) : undefined;
  if (correction !== undefined) all = search(correction);

  const view = query.get('view');
  const shownResults =
    all.find(({ kind }) => kind.view === view) ??
    // If the app requests no `view`, show the first kind that has results: wines, other products or groups.
    all.slice(0, 3).find(({ found }) => found.length > 0);
  const choices = choicesOf(query);
  const filteredResults =
    shownResults?.found.filter(({ item }) => passes(item, shownResults.kind, choices, customer)) ??
    [];
  const start = Number(query.get('pageNum')) * Number(query.get('pageSize'));
  const page = sorted(filteredResults, shownResults?.kind, query).slice(
    start,
    start + Number(query.get('pageSize')),
  );

  return {
    search: Object.fromEntries(
      all.flatMap(({ kind, found }) => [
        [
          kind.list,
          kind === shownResults?.kind
            ? page.map(({ item }) => kind.record(item, customer, shop))
            : [],
        ],
        [kind.total, kind === shownResults?.kind ? filteredResults.length : found.length],
      ]),
    ),
    ...(shownResults
      ? filtersOf(shownResults, choices, customer)
      : { filters: [], selectableFilters: [] }),
    sorts: (shownResults?.kind.orders ?? []).map(({ name, values }) => ({
      name,
      values: values.map(({ value, friendlyName }) => ({ value, friendlyName })),
    })),
    spellingSuggestion:
      correction === undefined || isEmpty(all)
        ? null
        : { inputText: searchText, correctedText: correction },
  };
}

/** The app encodes wine types twice. */
const decodeAgain = (value: string) => value.replaceAll('+', ' ').replaceAll('%26', '&');

export function choicesOf(query: URLSearchParams): Choices {
  return new Map([...query.keys()].map((name) => [name, query.getAll(name).map(decodeAgain)]));
}

function sorted(
  found: SearchMatch[],
  kind: AnyKind | undefined,
  query: URLSearchParams,
): SearchMatch[] {
  const order = kind?.orders
    .flatMap(({ name, values }) => values.filter(({ value }) => value === query.get(name)))
    .at(0);
  if (!order) return found;
  return found.toSorted((one, other) => {
    const [first, second] = [order.sortKey(one.item), order.sortKey(other.item)];
    return first < second ? -1 : first > second ? 1 : 0;
  });
}

/**
 * Returns the filters with their values. The count of a value is the number of results if the customer chose it instead
 * of the current values of the same filter.
 */
function filtersOf(
  { kind, found }: { kind: AnyKind; found: SearchMatch[] },
  choices: Choices,
  customer: CustomerState,
) {
  const itemsIgnoring = (filterName: string) =>
    found
      .map(({ item }) => item)
      .filter((item) => passes(item, kind, choices, customer, filterName));
  return {
    filters: kind.facets.map(({ filterName, friendlyName, nameOf, valuesOf }) => {
      const counts = new Map<string, number>();
      // Begin with a count of 0 for every value. If the other filters leave no results, an unused filter still offers
      // all its values.
      for (const { item } of found) for (const value of valuesOf(item)) counts.set(value, 0);
      for (const item of itemsIgnoring(filterName)) {
        for (const value of valuesOf(item)) counts.set(value, counts.get(value)! + 1);
      }
      const isOffered = ([value, count]: [string, number]) =>
        count > 0 || choices.get(filterName)?.includes(value);
      const offered = [...counts].filter(isOffered);
      return {
        filterName,
        friendlyName,
        selectable: false,
        filterValues: (offered.length > 0 ? offered : [...counts])
          .map(([value, count]) => ({ value, friendlyName: nameOf?.(value) ?? value, count }))
          .toSorted((one, other) => one.value.localeCompare(other.value, 'en', { numeric: true })),
      };
    }),
    selectableFilters: kind.toggles.map(({ filterName, friendlyName, isMet, value }) => ({
      filterName,
      friendlyName,
      selectable: true,
      filterValues: [
        {
          value,
          friendlyName,
          count: itemsIgnoring(filterName).filter((item) => isMet(item, customer)).length,
        },
      ],
    })),
  };
}
