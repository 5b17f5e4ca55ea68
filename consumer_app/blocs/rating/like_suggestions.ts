import { isForCustomer } from '../../model/product/is_for_customer';
import type { Maker } from '../../model/product/maker';
import type { Product } from '../../model/product/product';
import { LikeSuggestion, LikeSuggestionType } from '../../model/rating/like_suggestion';
import { AuthService } from '../../services/auth_service';
import { silent } from '../../services/http/back_end_call';
import { MakerService } from '../../services/maker_service';
import { ProductService } from '../../services/product_service';
import { resultWithin } from '../../shared/http_client';
import { definedItems } from '../../shared/defined_items';
import { ratingTexts as texts } from '../../strings/uk/rating_texts';
import { fill } from '../../shared/fill';
import type { Caller } from '../bloc_event_state_base';

/**
 * The time limit for loading a suggestion, in milliseconds. If loading takes longer or fails, the suggestion is left
 * out, without an error.
 */
const timeLimit = 5_000;

/** Returns what to suggest to a customer who liked this product. */
export async function findLikeSuggestions(
  product: Product,
  recommendedProduct: string | undefined,
  caller: Caller,
): Promise<{ likeSuggestions: LikeSuggestion[]; alternativeProduct: Product | undefined }> {
  const { winemakerName, winemakerUrl } = product;
  const [recommended, maker] = await Promise.all([
    recommendedProduct
      ? resultWithin(
          timeLimit,
          ProductService.instance().fetchProduct(recommendedProduct, caller, silent),
        )
      : undefined,
    winemakerName && winemakerUrl
      ? resultWithin(
          timeLimit,
          MakerService.instance().fetchMaker(winemakerUrl, false, caller, silent),
        )
      : undefined,
  ]);
  const alternativeProduct = isOffered(recommended?.product) ? recommended?.product : undefined;
  const likeSuggestions = definedItems([
    buyAgainSuggestion(product),
    alternativeProduct && buyAlternativeSuggestion(alternativeProduct),
    maker && followSuggestion(maker, product),
  ]);
  return { likeSuggestions, alternativeProduct };
}

const isOffered = (product: Product | undefined): boolean =>
  product?.name !== undefined && isForCustomer(product, AuthService.instance().customer);

function buyAgainSuggestion(product: Product): LikeSuggestion | undefined {
  if (!product.isInStock || !isOffered(product)) return undefined;
  const text = fill(texts.buyAgain, { productName: product.name ?? '' });
  return new LikeSuggestion(LikeSuggestionType.BuyProductAgain, text);
}

function buyAlternativeSuggestion({ name = '', productTypeString }: Product): LikeSuggestion {
  const text = fill(texts.buyAlternative, { productType: productTypeString, productName: name });
  return new LikeSuggestion(LikeSuggestionType.BuyAlternativeProduct, text);
}

function followSuggestion(
  { iFollowThisMaker }: Maker,
  { producerType, winemakerName = '' }: Product,
): LikeSuggestion | undefined {
  if (iFollowThisMaker !== false) return undefined;
  const text = fill(texts.followProducer, { producerType, producerName: winemakerName });
  return new LikeSuggestion(LikeSuggestionType.FollowProducer, text);
}
