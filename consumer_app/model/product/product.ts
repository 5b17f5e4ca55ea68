import { ukStrings as strings } from '../../strings/uk';
import { WineStyleService } from '../../services/wine_style_service';
import { flag, int, jsonModel, list, num, record, sparseList, text } from '../../shared/json_model';
import type { Reader } from '../../shared/json_model';
import { fill } from '../../shared/fill';
import { shopHtmlToText } from '../html_text';
import { customerSubscriptionClass } from '../subscription/customer_subscription_class';
import { SubscriptionProduct } from '../subscription/subscription_product';
import { WineStyle } from '../wine_profile/wine_style';
import { abstractProduct, sharedKeys } from './abstract_product';
import { LikeThis, percentageOfScore, verdictOfScore } from './like_this';
import { CurrentProductPricesHistory, PriceRatingBreakdown } from './price_rating';
import { ProductType, productTypeOf } from './product_type';

class ProductFamily extends jsonModel({ id: int, name: text }) {}

const verdicts: Readonly<Record<string, LikeThis>> = {
  like: LikeThis.Like,
  dislike: LikeThis.Dislike,
  maybe: LikeThis.Maybe,
};

const { typeNames, producerNames } = strings.product;

// TypeScript can't infer the types of these two parsers, since products contain alternatives and subscriptions, which
// contain products.
const alternative: Reader<AlternateProduct> = record(() => AlternateProduct);
const customerSubscription: Reader<CustomerSubscription> = record(() => CustomerSubscription);

/**
 * A product, such as a wine, a beer or an oil. Cases have the class `Case`, except in orders and a few other responses,
 * which contain them as a `Product`.
 */
export class Product extends abstractProduct({
  ...sharedKeys,
  averageRating: num,
  vintage: text,
  bottleSizeDesc: text,
  alcoholPercentage: num,
  sorvinPurchasable: flag,
  voucherEligible: flag,
  singlePricey: flag,
  country: text,
  region: text,
  productFamily: record(() => ProductFamily),
  wineType: text,
  wineStyle: text,
  locationString: text,
  winemakerName: text,
  winemakerUrl: text,
  geolocation: text,
  videoUrl: text,
  alternateProduct: alternative,
  alternateProductTwo: alternative,
  ageingAdvice: text,
  servingAdvice: text,
  localFoodMatch: text,
  wineGrape: text,
  fineWine: flag,
  sweetSpot: flag,
  productType: text,
  audioDescription: text,
  recommendationScore: num,
  likeThis: text,
  quantity: int,
  vegan: flag,
  vegetarian: flag,
  taste: text,
  hideRatings: flag,
  wouldBuyAgain: int,
  numberOfRatings: int,
  hideFromView: flag,
  mobileSubscriptionProducts: sparseList(record(() => SubscriptionProduct)),
  mobileCustomerSubscriptions: list(customerSubscription),
  productPriceRatingBreakdown: list(record(() => PriceRatingBreakdown)),
  currentProductPricesHistory: record(() => CurrentProductPricesHistory),
}) {
  get productTypeEnum(): ProductType {
    return productTypeOf(this.productType);
  }

  get productTypeString(): string {
    switch (this.productTypeEnum) {
      case ProductType.Spirit:
        return typeNames.spirit;
      case ProductType.Beer:
        return typeNames.beer;
      case ProductType.NonWine:
        return typeNames.other;
      case ProductType.Oil:
        return typeNames.oil;
      default:
        return typeNames.wine;
    }
  }

  get producerType(): string {
    switch (this.productTypeEnum) {
      case ProductType.Beer:
        return producerNames.beer;
      case ProductType.Wine:
        return producerNames.wine;
      default:
        return producerNames.other;
    }
  }

  get familyName(): string | undefined {
    return this.productFamily?.name?.trim() ?? this.name;
  }

  get subscriptionName(): string | undefined {
    return this.familyName;
  }

  /** Returns `undefined` for beers and other products without a wine style. */
  get wineStyleEnum(): WineStyle | undefined {
    const style = WineStyleService.instance().styleFromParam(this.wineStyle);
    return style === WineStyle.NonWine ? undefined : style;
  }

  get hasWineStyle(): boolean {
    return this.wineStyleEnum !== undefined;
  }

  get location(): string {
    const country = this.country ?? '';
    const region = this.region?.trim();
    return region ? [region, country.trim()].filter(Boolean).join(', ') : country;
  }

  get formattedServingAdvice(): string {
    return shopHtmlToText(this.servingAdvice);
  }

  get formattedAgeingAdvice(): string {
    return shopHtmlToText(this.ageingAdvice);
  }

  get formattedLocalFoodMatch(): string {
    return shopHtmlToText(this.localFoodMatch);
  }

  get formattedAlcoholPercentage(): string {
    if (this.alcoholPercentage === undefined) return '';
    return fill(strings.product.alcohol, { percentage: this.alcoholPercentage.toFixed(2) });
  }

  get likeThisEnum(): LikeThis | undefined {
    if (this.likeThis === undefined) return undefined;
    return verdictOfScore(this.recommendationScore, verdicts[this.likeThis.toLowerCase()]);
  }

  get percentageMatch(): string {
    const score = this.recommendationScore;
    return score === undefined || this.likeThisEnum === LikeThis.Maybe
      ? '?'
      : percentageOfScore(score);
  }

  /**
   * The percentage of ratings by customers who would buy the product again. 0 if there are no ratings. `undefined` if
   * the response lacks the numbers.
   */
  get buyAgainPercentage(): number | undefined {
    const { wouldBuyAgain, numberOfRatings } = this;
    if (numberOfRatings === 0) return 0;
    if (wouldBuyAgain === undefined || numberOfRatings === undefined) return undefined;
    return Math.round((wouldBuyAgain * 100) / numberOfRatings);
  }
}

/** A product that is offered instead of an unavailable one. */
class AlternateProduct extends jsonModel({
  displayReason: text,
  product: record(() => Product),
}) {}

/** A customer's subscription, with its settings and their options. */
export class CustomerSubscription extends customerSubscriptionClass(record(() => Product)) {}
