import type { ReactElement, ReactNode } from 'react';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import type { Product } from '../../model/product/product';
import type { ConfirmationType } from '../ui_library/buttons/button_enums';
import type { ProductCardType } from './product_card_type';

export interface ProductCardProps {
  product: Product;
  type: ProductCardType;
  /** Called when the card is tapped, instead of opening the product's page. */
  onTap?: () => void;
  /** Set to open the product's page by a tap anywhere on the card. By default, only the picture opens it. */
  tappable?: boolean;
  /** False disables taps on the picture. Has no effect if `onTap` or `tappable` is set. */
  opensProduct?: boolean;
  showTapHighlight?: boolean;
  /** Set in lists: adds the page's horizontal padding, and space below the card. */
  inList?: boolean;
  /**
   * Set to show a rating or match score and a button to buy the product, instead of its price and quantity. Only for
   * cards of the type `Order` or `SearchResultRecommended`.
   */
  showBasketActions?: boolean;
  quantity?: number;
  rating?: number | undefined;
  /** A link to swap a free bottle for another one, or to remove it. */
  swapAction?: ReactNode;
  onRefresh?: () => void;
  path: string;
  eventName?: string;
  eventProperties?: () => EventProperties;
  confirmationType?: ConfirmationType;
  showLikeThis?: boolean;
  showStockIcon?: boolean;
  showOutOfStock?: boolean;
  showWineStyle?: boolean;
  showFreePrice?: boolean;
  /** Shown instead of the product's price. */
  priceText?: string;
  title?: string;
  /** Replaces the texts and buttons beside the picture. */
  actions?: ReactNode;
  /** With `tappable`, this replaces the button in the footer of the product's page that the card opens. */
  footerButton?: ReactElement;
}
