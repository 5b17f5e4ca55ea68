import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import type { LikeThis } from '../../model/product/like_this';
import type { Product } from '../../model/product/product';
import { ProductType } from '../../model/product/product_type';
import type { WineStyle } from '../../model/wine_profile/wine_style';
import { DisplayType } from '../../services/device_service';
import { FormatService } from '../../services/format_service';
import { WineStyleService } from '../../services/wine_style_service';
import type { ConfirmationType } from '../ui_library/buttons/button_enums';

/** What stands below the texts of an item. */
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
  /** Absent while the item only stands for one that is loading. */
  itemType: WineItemType | undefined;
  coverHeight: number;
  name: string;
  price: string;
  /** Without an address there is no cover. */
  urlString: string | undefined;
  showDescription: boolean;
  showPriceLabel: boolean;
  /** Where the item stands, for analytics. */
  path: string;
  confirmationType: ConfirmationType | undefined;
  wineStyle?: WineStyle | undefined;
  /** Such as "87%". */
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
  /** Texts shrink to fit instead of being cut. They are measured for it, which slows long rows down. */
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

/** An item that shows this product. */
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

/** In short words: one long word would be drawn small, to keep it whole. */
const fillingText = (length: number) =>
  FormatService.instance().generateString(length).replaceAll(/.{4}/g, '$& ');

/** As large as any item of its kind, and with nothing in it. */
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
