import { HeapService } from '../../services/heap_service';
import { SearchService } from '../../services/search_service';
import type { EventReceiver } from '../bloc_event_state_base';
import type { SearchEventAutocomplete } from '../events/bloc_search_event';
import { SearchState } from '../states/bloc_search_state';

/** The others, such as posts, have no page that a suggestion could open. */
const suggestedTypes = new Set(['product', 'case', 'other', 'group', 'winemaker']);

/** Whether what is typed says enough to show suggestions for it. */
export const canSuggestFor = (query: string): boolean => query.length > 1;

/** Whether one is the other with more letters: suggestions for the one may then serve for the other. */
export const isContinued = (text: string, other: string): boolean =>
  text.startsWith(other) || other.startsWith(text);

/** The fields of the bloc that change while the customer types. */
interface SearchInput extends EventReceiver {
  readonly currentState: SearchState | undefined;
  searchStarted: boolean;
  /** False once the first suggestions for this search have been tracked. */
  trackAutocomplete: boolean;
}

/** Asks what the customer may mean while they are typing. The search that there is stays as it was. */
export class SuggestionsLoader {
  private latest: SearchEventAutocomplete | undefined;
  /** What the suggestions of the bloc's state were found for. */
  private answered = '';

  constructor(private readonly bloc: SearchInput) {}

  async *fetch(event: SearchEventAutocomplete) {
    const { bloc } = this;
    // They stay until the next ones are there: somebody may be about to tap one. Those for one letter were not shown.
    const canStay = canSuggestFor(this.answered) && isContinued(this.answered, event.query);
    const former = canStay ? bloc.currentState?.searchSuggestions : undefined;
    this.latest = event;
    bloc.searchStarted = false;
    if (bloc.trackAutocomplete) {
      bloc.trackAutocomplete = false;
      HeapService.instance().track('autocomplete_triggered');
    }
    yield new SearchState({ isFetching: true, searchSuggestions: former });

    const isWanted = () => event === this.latest && !bloc.searchStarted;
    const caller = { event, bloc };
    const found = await SearchService.instance().fetchSuggestions(event.query, caller, isWanted);
    if (!isWanted()) return;
    this.answered = event.query;
    const searchSuggestions = found?.filter(({ itemType = '' }) => suggestedTypes.has(itemType));
    yield new SearchState({ searchSuggestions, hasNetworkFailure: !found });
  }

  /** The customer has stopped typing. */
  forget(): void {
    this.latest = undefined;
  }
}
