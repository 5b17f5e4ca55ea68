import { jsonModel, list, record, text } from '../../shared/json_model';
import { Filter } from './filter';
import { SearchResult } from './search_result';
import { SortResponse } from './sort_order';

/** The back end's correction of a misspelt search. */
export class SpellingSuggestion extends jsonModel({ correctedText: text, inputText: text }) {}

/** One page of search results, with the available filters and sort orders. */
export class SearchPageResult extends jsonModel({
  search: record(() => SearchResult),
  filters: list(record(() => Filter)),
  selectableFilters: list(record(() => Filter)),
  sorts: list(record(() => SortResponse)),
  spellingSuggestion: record(() => SpellingSuggestion),
}) {}
