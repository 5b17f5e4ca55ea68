import { SearchService } from '../services/search_service';
import { BlocEventStateBase } from './bloc_event_state_base';
import { PromotedWineEventClear } from './events/bloc_promoted_wine_event';
import type { PromotedWineEvent } from './events/bloc_promoted_wine_event';
import { PromotedWineState } from './states/bloc_promoted_wine_state';

/** Loads the wine that is recommended for a search. */
export class PromotedWineBloc extends BlocEventStateBase<PromotedWineEvent, PromotedWineState> {
  private latestEvent: PromotedWineEvent | undefined;

  protected async *eventHandler(event: PromotedWineEvent) {
    this.latestEvent = event;
    if (event instanceof PromotedWineEventClear) {
      yield new PromotedWineState();
      return;
    }
    const { filters, searchTerm: searchText } = event;
    const isWanted = () => event === this.latestEvent;
    const response = await SearchService.instance().fetchTopRecommendation(
      { searchText, filters },
      { event, bloc: this },
      isWanted,
    );
    if (!isWanted()) return;
    // If the response recommends no wine, emit nothing, so that the previous wine stays. If the request failed, hide
    // the wine.
    if (!response || response.product) yield new PromotedWineState({ product: response?.product });
  }
}
