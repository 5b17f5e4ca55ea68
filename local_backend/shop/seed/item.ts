/** What the shop knows of anything that it sells. */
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

  /** Customers can have every new vintage put aside for them. */
  canBeReserved?: boolean;
  /** How many bottles can be put aside at a time, where there is less to choose from. */
  bottlesToReserve?: number[];
  /** The texts that have an address of their own. One that is not here is "no such text". */
  texts: Record<string, string>;
  /** All of its pictures fail. */
  hasNoPicture?: boolean;
}

/** A product, with the keys that are sent as they stand. */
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
  /** The name without its maker's. */
  label: string;
  /** How many prices it has had. */
  pricePeriods: number;
  /** Offered in its place when it is sold out: an address and a reason each. */
  alternates?: { urlString: string; reason: string }[];
  competitors?: Competitor[];
  /** Nothing has to be delivered. */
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
  /** Joined by ", ", once for each line. */
  wineStyles: string;
  freeDelivery?: boolean;
  discounted?: boolean;
  preOrder?: boolean;
  /** It is not known yet what it will cost. */
  hasNoPreOrderPrice?: boolean;
  /** How many days from now it arrives. */
  arrivesIn?: number;
  contents: CaseLine[];
}

export interface CaseLine {
  product: Product;
  quantity: number;
  isFree?: boolean;
}

export type Item = Product | WineCase;

/** From the old shop. Only recommendations and orders still know it. */
export const leftover = 'dummy-product';

/** One that customers can find. */
export const isWineOnSale = (item: Item): item is Product =>
  item.productType === 'wine' && item.urlString !== leftover;
