/** The data that all products and cases have. */
interface ItemBase {
  id: number;
  urlString: string;
  name: string;
  header: string;
  listPrice: number;
  salePrice: number;
  sorvinPrice: number;
  stockLevel: number;
  numberOfRatings: number;
  wouldBuyAgain: number;
  winemakerName?: string;
  winemakerUrl?: string;
  sorvinPriceLabelOverride?: string;
  sorvinOnly?: boolean;
  specialDelivery?: boolean;
  voucherEligible?: boolean;
  productFamily: { id: number; name: string };

  /** True if customers can reserve each new vintage of this wine, or the regular cases of this club. */
  canBeReserved?: boolean;
  /** The numbers of bottles that customers can reserve, if not the usual 6, 12 or 18. */
  bottlesToReserve?: number[];
  /** The editors' texts about the item, by name. The app requests each text separately. */
  texts: Record<string, string>;
  /** Set to make all requests for the item's pictures fail. */
  hasNoPicture?: boolean;
}

/** A product. `internalKeys` in `product_record.ts` lists the values that aren't sent to the app. */
export interface Product extends ItemBase {
  productType: 'wine' | 'beer' | 'spirit' | 'oil' | 'non wine';
  wineStyle?: string;
  wineType?: string;
  wineGrape?: string;
  vintage?: string;
  country?: string;
  region?: string;
  bottleSizeDesc?: string;
  alcoholPercentage?: number;
  ageingAdvice?: string;
  servingAdvice?: string;
  localFoodMatch?: string;
  videoUrl?: string;
  vegan?: boolean;
  vegetarian?: boolean;
  fineWine?: boolean;
  sweetSpot?: boolean;
  hideRatings?: boolean;
  quantity?: number;
  recommendationScore?: number;
  likeThis?: 'like' | 'dislike' | 'maybe';

  /** In millilitres. */
  bottleSize: number;
  /** The name of the product without that of its winemaker. */
  label: string;
  /** How many different prices the product has had so far. */
  pricePeriods: number;
  /** Products offered instead when this one has sold out, each with a reason. */
  alternates?: { urlString: string; reason: string }[];
  competitors?: Competitor[];
  /** Sent by email, such as a voucher: nothing has to be delivered. */
  electronic?: boolean;
}

export interface Competitor {
  retailer: string;
  price: number;
  isActive: boolean;
}

export interface WineCase extends ItemBase {
  productType: 'case';
  caseType: string;
  caseSize: string;
  bottlePrice: number;
  /** The styles of the wines in the case, separated by ", ". */
  wineStyles: string;
  freeDelivery?: boolean;
  discounted?: boolean;
  preOrder?: boolean;
  /** The deposit for this pre-order isn't known yet. */
  hasNoPreOrderPrice?: boolean;
  /** Days until the pre-order arrives. */
  arrivesIn?: number;
  contents: CaseLine[];
}

export interface CaseLine {
  product: Product;
  quantity: number;
  isFree?: boolean;
}

export type Item = Product | WineCase;

/** The "Dummy product" is not for sale. Recommendations and orders still contain it, so the app has to hide it. */
export const dummyProductUrl = 'dummy-product';

/** True for all wines except the dummy product. */
export const isRealWine = (item: Item): item is Product =>
  item.productType === 'wine' && item.urlString !== dummyProductUrl;
