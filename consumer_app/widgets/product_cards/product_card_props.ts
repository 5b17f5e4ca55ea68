import type { ReactElement, ReactNode } from 'react';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import type { Product } from '../../model/product/product';
import type { ConfirmationType } from '../ui_library/buttons/button_enums';
import type { ProductCardType } from './product_card_type';

export interface ProductCardProps {
  product: Product;
  type: ProductCardType;
  /** Replaces the opening of the product's page. */
  onTap?: () => void;
  /** Whether the whole card opens the product, or only its cover. */
  tappable?: boolean;
  /** False where the card only tells of the product. */
  opensProduct?: boolean;
  showTapHighlight?: boolean;
  /** Keeps the page's margins, and a distance from the next card. */
  inList?: boolean;
  /** Without them the usual card tells price and quantity only. */
  showBasketActions?: boolean;
  quantity?: number;
  rating?: number | undefined;
  /** The control that swaps a free bottle. */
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
  /** Takes the place of the customer's price. */
  priceText?: string;
  title?: string;
  /** Takes the place of the whole right half. */
  actions?: ReactNode;
  /** Goes to the product's page, as the button in its footer. */
  footerButton?: ReactElement;
}
