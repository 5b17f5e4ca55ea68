import type { Filter, FilterValue } from '../../model/search/filter';
import type { SearchPageResult } from '../../model/search/search_page_result';
import type { SearchType } from '../../model/search/search_type';
import type { EventProperties } from '../events/bloc_heap_event';

const describe = ({ formattedValue, count }: FilterValue) => `${formattedValue} (${count ?? 0})`;

/** Returns the selected filters for analytics, or `undefined` if there are none. */
export function selectedFilterProperties(
  filters: readonly Filter[] | undefined,
  result: SearchPageResult | undefined,
  searchType: SearchType | undefined,
): EventProperties | undefined {
  if (!filters?.length) return undefined;
  try {
    const described = filters.flatMap((filter): [string, string][] => {
      const { filterValues, friendlyName, selectable, selectedValues } = filter;
      if (friendlyName === undefined) return [];
      const text = selectable
        ? describe(filterValues![0]!)
        : selectedValues.map(describe).join(', ');
      return [[friendlyName, text]];
    });
    const valueCount = filters.reduce(
      (sum, { selectable, selectedValues }) => sum + (selectable ? 1 : selectedValues.length),
      0,
    );
    return {
      ...Object.fromEntries(described),
      filter_names: described.map(([name]) => name).join(', '),
      result_count: String(result?.search?.totalResults ?? 0),
      num_filters: String(filters.length),
      num_filter_values: String(valueCount),
      multiple_filter_values_selected: String(filters.length < valueCount),
      search_type: String(searchType ?? null),
    };
  } catch (error) {
    // If the filters can't be described, for example because an on/off filter has no value, send the error to
    // analytics.
    return {
      heap_recording_error: String(error),
      stack_trace: error instanceof Error ? error.stack : undefined,
    };
  }
}
