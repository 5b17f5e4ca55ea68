import { HeapService } from '../../services/heap_service';
import { SearchService } from '../../services/search_service';
import type { EventReceiver } from '../bloc_event_state_base';
import type { SearchEventAutocomplete } from '../events/bloc_search_event';
import { SearchState } from '../states/bloc_search_state';

/** The types of suggestions that the app shows. Suggestions of other types, such as posts, have no page to open. */
const suggestedTypes = new Set(['product', 'case', 'other', 'group', 'winemaker']);

/** True if the text is long enough for suggestions. */
export const canSuggestFor = (query: string): boolean => query.length > 1;

/** True if one text begins with the other. Suggestions for one of them can then also suit the other. */
export const isContinued = (text: string, other: string): boolean =>
  text.startsWith(other) || other.startsWith(text);

/** The part of the search bloc that `SuggestionsLoader` uses. */
interface SearchInput extends EventReceiver {
  readonly currentState: SearchState | undefined;
  searchStarted: boolean;
  /** True until the app has reported to analytics that it requested suggestions for this search. */
  trackAutocomplete: boolean;
}

/** Loads suggestions while the customer is typing. The results of the current search stay loaded. */
export class SuggestionsLoader {
  private latestEvent: SearchEventAutocomplete | undefined;
  /** The typed text for which the current suggestions were loaded. */
  private loadedQuery = '';

  constructor(private readonly bloc: SearchInput) {}

  async *fetch(event: SearchEventAutocomplete) {
    const { bloc } = this;
    // While new suggestions load, keep the previous ones if the customer has only added or deleted letters at the end.
    // They may be about to tap one. Drop suggestions for a single letter, which were never shown.
    const canKeepPrevious =
      canSuggestFor(this.loadedQuery) && isContinued(this.loadedQuery, event.query);
    const previous = canKeepPrevious ? bloc.currentState?.searchSuggestions : undefined;
    this.latestEvent = event;
    bloc.searchStarted = false;
    if (bloc.trackAutocomplete) {
      bloc.trackAutocomplete = false;
      HeapService.instance().track('autocomplete_triggered');
    }
    yield new SearchState({ isFetching: true, searchSuggestions: previous });

    const isWanted = () => event === this.latestEvent && !bloc.searchStarted;
    const caller = { event, bloc };
    const found = await SearchService.instance().fetchSuggestions(event.query, caller, isWanted);
    if (!isWanted()) return;
    this.loadedQuery = event.query;
    const searchSuggestions = found?.filter(({ itemType = '' }) => suggestedTypes.has(itemType));
    yield new SearchState({ searchSuggestions, hasNetworkFailure: !found });
  }

  /** Drops the response to the latest request for suggestions. */
  cancel(): void {
    this.latestEvent = undefined;
  }
}
