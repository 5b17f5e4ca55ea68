import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import type { LikeThis } from '../../model/product/like_this';
import type { Product } from '../../model/product/product';
import { ProductType } from '../../model/product/product_type';
import type { WineStyle } from '../../model/wine_profile/wine_style';
import { DisplayType } from '../../services/device_service';
import { FormatService } from '../../services/format_service';
import { WineStyleService } from '../../services/wine_style_service';
import type { ConfirmationType } from '../ui_library/buttons/button_enums';

/** Determines what an item shows besides its name, such as a price, buttons or a match score. */
export enum WineItemType {
  Featured = 'WineItemType.Featured',
  None = 'WineItemType.None',
  Order = 'WineItemType.Order',
  Pick = 'WineItemType.Pick',
  Recommendation = 'WineItemType.Recommendation',
  Swap = 'WineItemType.Swap',
  Vote = 'WineItemType.Vote',
}

export interface WineItemProps {
  /** Not needed for a placeholder, which only reserves space. */
  itemType: WineItemType | undefined;
  coverHeight: number;
  name: string;
  price: string;
  /** Identifies the wine or case, to show its picture and open its page. If `undefined`, the item has no picture. */
  urlString: string | undefined;
  showDescription: boolean;
  showPriceLabel: boolean;
  /** Where the app shows the item, for analytics: for example "winemaker_detail_page/breakdown". */
  path: string;
  confirmationType: ConfirmationType | undefined;
  wineStyle?: WineStyle | undefined;
  /** How well the wine suits the customer: a percentage such as "87%", or "?" if that is uncertain. */
  match?: string | undefined;
  quantity?: number | undefined;
  lowStock?: boolean | undefined;
  likeThis?: LikeThis | undefined;
  recommendationScore?: number | undefined;
  listPrice?: string | undefined;
  description?: string | undefined;
  showSmallPriceLabel?: boolean | undefined;
  showMatchLabel?: boolean | undefined;
  isCase?: boolean | undefined;
  onNoPressed?: (() => void) | undefined;
  onYesPressed?: (() => void) | undefined;
  purchasable?: boolean | undefined;
  /** Shrinks texts to fit, instead of cutting them off. This makes long rows slower, because each text is measured. */
  autoSizeText?: boolean | undefined;
  suppressAddToBasketSheet?: boolean | undefined;
  reloadBasketOnAdd?: boolean | undefined;
  forcePhoneLayout?: boolean | undefined;
  eventProperties?: (() => EventProperties) | undefined;
  phoneDisplayType?: DisplayType | undefined;
  largeIcon?: boolean | undefined;
  showWorth?: boolean | undefined;
  navigateOnTap?: boolean | undefined;
  specialDelivery?: boolean | undefined;
  isPlaceholder?: boolean | undefined;
  product?: Product | undefined;
}

type ProductOptions = Pick<WineItemProps, 'itemType' | 'coverHeight' | 'path'> &
  Partial<
    Pick<
      WineItemProps,
      | 'autoSizeText'
      | 'confirmationType'
      | 'description'
      | 'eventProperties'
      | 'forcePhoneLayout'
      | 'largeIcon'
      | 'navigateOnTap'
      | 'phoneDisplayType'
      | 'purchasable'
      | 'showDescription'
      | 'showPriceLabel'
      | 'showSmallPriceLabel'
      | 'showWorth'
    >
  >;

/** Returns the props of an item that shows this product. */
export function fromProduct(product: Product, options: ProductOptions): WineItemProps {
  const { listPrice, stockLevel = 0 } = product;
  return {
    confirmationType: undefined,
    showDescription: true,
    showPriceLabel: false,
    ...options,
    name: product.name ?? '',
    urlString: product.urlString,
    wineStyle: WineStyleService.instance().styleFromParam(product.wineStyle),
    price: product.formattedCustomerPrice,
    listPrice:
      listPrice === undefined
        ? undefined
        : FormatService.instance().currencyFormatter.format(listPrice),
    match: product.percentageMatch,
    likeThis: product.likeThisEnum,
    lowStock: stockLevel === 1,
    recommendationScore: product.recommendationScore,
    description: options.description ?? product.formattedHeader,
    specialDelivery: product.specialDelivery,
    isCase: product.productTypeEnum === ProductType.Case,
    showMatchLabel: false,
    product,
  };
}

type PlaceholderOptions = Pick<
  WineItemProps,
  'coverHeight' | 'showDescription' | 'showPriceLabel'
> &
  Partial<
    Pick<
      WineItemProps,
      | 'forcePhoneLayout'
      | 'isCase'
      | 'itemType'
      | 'phoneDisplayType'
      | 'showSmallPriceLabel'
      | 'specialDelivery'
    >
  > & { namePlaceholder?: string };

/**
 * Returns a dummy text that fills all lines of a placeholder's name or description. Its words are short: `AppText`
 * would shrink a long word, which can't wrap.
 */
const fillingText = (length: number) =>
  FormatService.instance().generateString(length).replaceAll(/.{4}/g, '$& ');

/** Returns the props of an empty item that reserves space while loading. Its texts fill all of their lines. */
export function placeholder(options: PlaceholderOptions): WineItemProps {
  const { namePlaceholder, ...rest } = options;
  return {
    itemType: undefined,
    ...rest,
    name: namePlaceholder ?? fillingText(500),
    description: options.showDescription ? fillingText(300) : undefined,
    price: '£9.99',
    urlString: '',
    path: 'placeholder',
    confirmationType: undefined,
    showMatchLabel: false,
    autoSizeText: false,
    isPlaceholder: true,
  };
}

export const isSmall = ({ phoneDisplayType }: WineItemProps): boolean =>
  phoneDisplayType === DisplayType.small;
