import { LikeSuggestionType } from '../../model/rating/like_suggestion';
import type { LikeSuggestion } from '../../model/rating/like_suggestion';
import { BasketService } from '../../services/basket_service';
import { followRatedMaker } from '../../services/follow_requests';
import { quietly } from '../../services/http/back_end_call';
import { MakerService } from '../../services/maker_service';
import type { Caller } from '../bloc_event_state_base';
import type { RatingEventPerformSuggestions } from '../events/bloc_rating_event';
import { FollowedMakers } from '../winemaker/followed_makers';

type Suggestions = RatingEventPerformSuggestions['suggestions'];

/** Does what was suggested, and says whether the back end would not sell it. */
export async function takeUp(
  suggestion: LikeSuggestion,
  { alternativeProduct, product }: Suggestions,
  caller: Caller,
): Promise<{ isRejected: boolean }> {
  if (suggestion.type === LikeSuggestionType.FollowProducer) {
    suggestion.isCompleted = await follow(product.winemakerUrl ?? '', caller);
    return { isRejected: false };
  }
  const isAgain = suggestion.type === LikeSuggestionType.BuyProductAgain;
  const { isRejected, outcome } = await BasketService.instance().increaseQuantity(
    (isAgain ? product : alternativeProduct)?.id,
    isAgain ? 'rating/buy_product_again_suggestion' : 'rating/buy_alternative_product_suggestion',
    {},
    caller,
  );
  suggestion.isCompleted = outcome === 'done';
  return { isRejected };
}

async function follow(winemakerUrl: string, caller: Caller): Promise<boolean> {
  const holds = async () => {
    const maker = await MakerService.instance().fetchMaker(winemakerUrl, false, caller, quietly);
    return maker?.iFollowThisMaker;
  };
  const isFollowed = (await followRatedMaker(winemakerUrl, caller, { holds })) === 'done';
  if (isFollowed) FollowedMakers.instance().note(winemakerUrl, true);
  return isFollowed;
}
