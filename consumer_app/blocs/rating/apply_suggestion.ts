import { LikeSuggestionType } from '../../model/rating/like_suggestion';
import type { LikeSuggestion } from '../../model/rating/like_suggestion';
import { BasketService } from '../../services/basket_service';
import type { BasketOutcome } from '../../services/basket_service';
import { followRatedMaker } from '../../services/follow_requests';
import { silent } from '../../services/http/back_end_call';
import type { ChangeOutcome } from '../../services/http/changes';
import { MakerService } from '../../services/maker_service';
import type { Caller } from '../bloc_event_state_base';
import type { RatingEventPerformSuggestions } from '../events/bloc_rating_event';
import { FollowedMakers } from '../winemaker/followed_makers';

type Suggestions = RatingEventPerformSuggestions['suggestions'];

/** Carries out a suggestion: follows the winemaker, or adds a product to the basket. */
export async function applySuggestion(
  suggestion: LikeSuggestion,
  { alternativeProduct, product }: Suggestions,
  caller: Caller,
): Promise<BasketOutcome> {
  if (suggestion.type === LikeSuggestionType.FollowProducer) {
    return { outcome: await follow(product.winemakerUrl ?? '', caller), isRejected: false };
  }
  const isSameProduct = suggestion.type === LikeSuggestionType.BuyProductAgain;
  return BasketService.instance().increaseQuantity(
    (isSameProduct ? product : alternativeProduct)?.id,
    isSameProduct
      ? 'rating/buy_product_again_suggestion'
      : 'rating/buy_alternative_product_suggestion',
    {},
    caller,
  );
}

async function follow(winemakerUrl: string, caller: Caller): Promise<ChangeOutcome> {
  const isApplied = async () => {
    const maker = await MakerService.instance().fetchMaker(winemakerUrl, false, caller, silent);
    return maker?.iFollowThisMaker;
  };
  const outcome = await followRatedMaker(winemakerUrl, caller, { isApplied });
  if (outcome === 'done') FollowedMakers.instance().setSaved(winemakerUrl, true);
  return outcome;
}
