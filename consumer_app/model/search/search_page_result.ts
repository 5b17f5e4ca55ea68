import { jsonModel, list, record, text } from '../../shared/json_model';
import { Filter } from './filter';
import { SearchResult } from './search_result';
import { SortResponse } from './sort_order';

/** There when the back end has corrected what the customer typed. */
export class SpellingSuggestion extends jsonModel({ correctedText: text, inputText: text }) {}

/** One page of a search, with the ways in which it can be narrowed down and put in order. */
export class SearchPageResult extends jsonModel({
  search: record(() => SearchResult),
  filters: list(record(() => Filter)),
  selectableFilters: list(record(() => Filter)),
  sorts: list(record(() => SortResponse)),
  spellingSuggestion: record(() => SpellingSuggestion),
}) {}
