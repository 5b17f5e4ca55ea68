import type { Review } from '../model/rating/review';
import { RatingService } from '../services/rating_service';
import { followUp, isFromPreviousCustomer, recordOrigin } from '../shared/event_origin';
import { AccountBloc } from './account_bloc';
import { BasketBloc } from './basket_bloc';
import { BlocEventStateBase } from './bloc_event_state_base';
import { AccountEventFetchBalance } from './events/bloc_account_event';
import { BasketEventFetch, BasketEventFetchSummary } from './events/bloc_basket_event';
import {
  RatingEventDislike,
  RatingEventFetchDislikeOptions,
  RatingEventPerformSuggestions,
  RatingEventSubmit,
} from './events/bloc_rating_event';
import type { RatingEvent } from './events/bloc_rating_event';
import { findLikeSuggestions } from './rating/like_suggestions';
import { applySuggestion } from './rating/apply_suggestion';
import { ReviewPost } from './rating/review_post';
import { RatingState } from './states/bloc_rating_state';

/** Sends the customer's rating of a product, and then suggests what to do next. */
export class RatingBloc extends BlocEventStateBase<RatingEvent, RatingState> {
  private readonly reviewPost = new ReviewPost();
  private isDisliking = false;

  get hasSentReview(): boolean {
    return this.reviewPost.hasSent;
  }

  get storedReview(): Review | undefined {
    return this.reviewPost.storedReview;
  }

  protected async *eventHandler(event: RatingEvent): AsyncGenerator<RatingState> {
    if (event instanceof RatingEventSubmit) yield* this.submit(event);
    else if (event instanceof RatingEventFetchDislikeOptions) yield* this.fetchReasons(event);
    else if (event instanceof RatingEventDislike) yield* this.dislike(event);
    else if (event instanceof RatingEventPerformSuggestions) yield* this.perform(event);
    else event satisfies never;
  }

  protected override failureState(event: RatingEvent): RatingState {
    const dislikeOptions = event instanceof RatingEventDislike ? event.dislikeOptions : undefined;
    return new RatingState({ hasNetworkFailure: true, dislikeOptions });
  }

  private async *submit(event: RatingEventSubmit) {
    // Ignore further taps until the response has arrived.
    if (this.currentState?.isFetching) return;
    yield new RatingState({ isFetching: true });
    const { product, review } = event;
    const caller = { event, bloc: this };
    const ratingResponse = await this.reviewPost.send(product.urlString ?? '', review, caller);
    if (!ratingResponse) {
      yield this.failureState(event);
      return;
    }
    const { likeSuggestions, alternativeProduct } = review.wouldBuyAgain
      ? await findLikeSuggestions(product, ratingResponse.recommendedProduct, caller)
      : { likeSuggestions: [] };
    const suggestionsCompleted = likeSuggestions.length === 0;
    yield new RatingState({
      ratingResponse,
      likeSuggestions,
      alternativeProduct,
      suggestionsCompleted,
    });
  }

  private async *fetchReasons(event: RatingEventFetchDislikeOptions) {
    yield new RatingState({ isFetching: true });
    const { urlString = '' } = event.product;
    const caller = { event, bloc: this };
    const dislikeOptions = await RatingService.instance().fetchDislikeOptions(urlString, caller);
    if (dislikeOptions?.length === 0) await this.reviewPost.repeat(urlString, caller);
    yield dislikeOptions ? new RatingState({ dislikeOptions }) : this.failureState(event);
  }

  private async *dislike(event: RatingEventDislike) {
    // Ignore a second reason for a dislike while the first one is being sent: each reason can cause a refund.
    if (this.isDisliking) return;
    this.isDisliking = true;
    const { dislikeOptions, dislikeOptionType, product } = event;
    const dislike = { dislikeOptions, submittingDislikeOptionType: dislikeOptionType };
    yield new RatingState(dislike);
    const result = await RatingService.instance()
      .sendDislike(product.urlString ?? '', dislikeOptionType, { event, bloc: this })
      .finally(() => (this.isDisliking = false));
    if (result.status === 'sessionExpired') {
      yield new RatingState({ dislikeOptions });
      return;
    }
    if (result.status === 'refused' || result.status === 'lost') result.report();
    // Reload the basket: the back end may have refunded the wine to the account balance, which reduces the basket's
    // total.
    const reload = new BasketEventFetch({ withSummary: true, isSilent: true });
    BasketBloc.instance().emitEvent(reload);
    // Reload the account balance if it was loaded before, as an open page may show it. If not, the profile loads it
    // when it opens.
    const account = AccountBloc.instance();
    if (account.state.latest) account.emitEvent(followUp(new AccountEventFetchBalance(), event));
    yield result.status === 'ok'
      ? new RatingState({ ...dislike, dislikeRatingResponse: result.value })
      : this.failureState(event);
  }

  private async *perform(event: RatingEventPerformSuggestions) {
    const { likeSuggestions } = event.suggestions;
    yield new RatingState({ isPerformingSuggestions: true, likeSuggestions });
    let itemRejected = false;
    for (const suggestion of likeSuggestions) {
      if (!suggestion.isSelected || suggestion.isCompleted) continue;
      if (isFromPreviousCustomer(event)) return;
      // Give each suggestion its own event, so that "Retry" repeats only the one that has failed.
      const suggestions = { ...event.suggestions, likeSuggestions: [suggestion] };
      const suggestionEvent = new RatingEventPerformSuggestions(suggestions);
      recordOrigin(suggestionEvent);
      const caller = { event: suggestionEvent, bloc: this };
      const { isRejected, outcome } = await applySuggestion(suggestion, event.suggestions, caller);
      suggestion.isCompleted = outcome === 'done';
      if (outcome === 'givenUp') {
        yield new RatingState({ likeSuggestions });
        return;
      }
      itemRejected ||= isRejected;
    }
    const summary = new BasketEventFetchSummary({ skipIfRecent: false });
    BasketBloc.instance().emitEvent(followUp(summary, event));
    yield new RatingState({ suggestionsCompleted: true, likeSuggestions, itemRejected });
  }
}
